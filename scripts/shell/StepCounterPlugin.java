package APP_PACKAGE;

import android.Manifest;
import app.capgo.pedometer.CapacitorPedometerPlugin;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.getcapacitor.annotation.Permission;

/**
 * The pedometer under a name of its own. Its code asks for its permission by the full name, which it does
 * not declare as an alias: it would never count, and end the app when it is asked for the permission.
 */
@CapacitorPlugin(
    name = "StepCounter",
    permissions = {
        @Permission(alias = "activityRecognition", strings = { Manifest.permission.ACTIVITY_RECOGNITION }),
        @Permission(
            alias = Manifest.permission.ACTIVITY_RECOGNITION,
            strings = { Manifest.permission.ACTIVITY_RECOGNITION }
        ),
    }
)
public class StepCounterPlugin extends CapacitorPedometerPlugin {}
