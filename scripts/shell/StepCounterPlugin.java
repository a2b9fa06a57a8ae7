package APP_PACKAGE;

import android.Manifest;
import android.content.Context;
import android.content.SharedPreferences;
import android.hardware.Sensor;
import android.hardware.SensorEvent;
import android.hardware.SensorEventListener;
import android.hardware.SensorManager;
import android.os.Build;
import android.os.SystemClock;
import android.provider.Settings;
import com.getcapacitor.JSObject;
import com.getcapacitor.PermissionState;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.getcapacitor.annotation.Permission;
import java.util.Calendar;

/**
 * Tells the steps of the day, and while a run counts them, each new number since its start. The phone itself
 * only knows the steps since it was switched on. They are read with a dark screen, too.
 */
@CapacitorPlugin(
    name = "StepCounter",
    permissions = @Permission(alias = StepCounterPlugin.ALLOWED, strings = { Manifest.permission.ACTIVITY_RECOGNITION })
)
public class StepCounterPlugin extends Plugin implements SensorEventListener {

    static final String ALLOWED = "activityRecognition";
    private static final int UNKNOWN = -1;
    /** A cadence is measured over so many milliseconds or more, as some phones tell several steps at once. */
    private static final int STRETCH = 5000;

    private SensorManager sensors;
    private Sensor counter;
    private boolean listening;
    /** The day's steps and when they were last read: the app may have been closed since. */
    private SharedPreferences kept;
    /** The steps since the phone was switched on, now and when the run's count began. */
    private int total = UNKNOWN;
    private int begin = UNKNOWN;
    private boolean counting;
    /** The steps, and the milliseconds since the phone was switched on, from which the next cadence is measured. */
    private int stretchBegin = UNKNOWN;
    private long stretchBegan;

    @Override
    public void load() {
        sensors = (SensorManager) getContext().getSystemService(Context.SENSOR_SERVICE);
        counter = sensors.getDefaultSensor(Sensor.TYPE_STEP_COUNTER);
        kept = getContext().getSharedPreferences("steps", Context.MODE_PRIVATE);
    }

    @PluginMethod
    public void getMeasurement(PluginCall call) {
        if (!listen(call)) return;
        JSObject day = new JSObject();
        if (total != UNKNOWN) day.put("numberOfSteps", stepsOfDay());
        call.resolve(day);
    }

    @PluginMethod
    public void startMeasurementUpdates(PluginCall call) {
        if (!listen(call)) return;
        synchronized (this) {
            if (!counting) begin = total;
            counting = true;
            stretchBegin = UNKNOWN;
        }
        call.resolve();
    }

    @PluginMethod
    public void stopMeasurementUpdates(PluginCall call) {
        counting = false;
        call.resolve();
    }

    /** Reads the counter from now on; without one, or without the permission, the call is refused. */
    private synchronized boolean listen(PluginCall call) {
        if (!listening && counter != null && isAllowed()) {
            listening = sensors.registerListener(this, counter, SensorManager.SENSOR_DELAY_UI);
        }
        if (!listening) call.reject("Steps cannot be counted");
        return listening;
    }

    @Override
    public synchronized void onSensorChanged(SensorEvent event) {
        total = (int) event.values[0];
        if (!counting) return;
        if (begin == UNKNOWN) begin = total;
        JSObject run = new JSObject();
        run.put("numberOfSteps", total - begin);
        addCadence(run);
        notifyListeners("measurement", run);
    }

    /** Steps a second. The first number after a start or a pause has none: its steps may be from before. */
    private void addCadence(JSObject run) {
        long now = SystemClock.elapsedRealtime();
        long passed = now - stretchBegan;
        if (stretchBegin != UNKNOWN) {
            if (passed < STRETCH) return;
            run.put("currentCadence", (total - stretchBegin) * 1000.0 / passed);
        }
        stretchBegin = total;
        stretchBegan = now;
    }

    @Override
    public void onAccuracyChanged(Sensor sensor, int accuracy) {}

    /**
     * Adds what has been walked since the last reading. Where that was on another day, today gets the share
     * that it has in the time between.
     */
    private synchronized int stepsOfDay() {
        long now = System.currentTimeMillis();
        long midnight = midnight();
        int start = Settings.Global.getInt(getContext().getContentResolver(), Settings.Global.BOOT_COUNT, 0);
        int last = kept.getInt("total", 0);
        boolean restarted = kept.getInt("start", UNKNOWN) != start || total < last;
        long read = kept.getLong("read", 0);
        int day = read >= midnight ? kept.getInt("day", 0) : 0;

        long since = restarted ? now - SystemClock.elapsedRealtime() : read;
        int walked = restarted ? total : total - last;
        double share = since < midnight ? (double) (now - midnight) / (now - since) : 1;
        day += (int) Math.round(walked * share);
        kept.edit().putInt("start", start).putInt("total", total).putLong("read", now).putInt("day", day).apply();
        return day;
    }

    private static long midnight() {
        Calendar day = Calendar.getInstance();
        day.set(Calendar.HOUR_OF_DAY, 0);
        day.set(Calendar.MINUTE, 0);
        day.set(Calendar.SECOND, 0);
        day.set(Calendar.MILLISECOND, 0);
        return day.getTimeInMillis();
    }

    @Override
    protected void handleOnDestroy() {
        sensors.unregisterListener(this);
    }

    /** Before Android 10 nobody is asked. */
    private boolean isAllowed() {
        return Build.VERSION.SDK_INT < Build.VERSION_CODES.Q || getPermissionState(ALLOWED) == PermissionState.GRANTED;
    }

    @Override
    @PluginMethod
    public void checkPermissions(PluginCall call) {
        if (isAllowed()) call.resolve(new JSObject().put(ALLOWED, "granted"));
        else super.checkPermissions(call);
    }

    @Override
    @PluginMethod
    public void requestPermissions(PluginCall call) {
        if (isAllowed()) checkPermissions(call);
        else super.requestPermissions(call);
    }
}
