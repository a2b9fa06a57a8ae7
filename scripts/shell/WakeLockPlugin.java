package APP_PACKAGE;

import android.content.Context;
import android.os.PowerManager;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/** Keeps the processor at work while the screen is dark, for as long as the page that wants it is there. */
@CapacitorPlugin(name = "WakeLock")
public class WakeLockPlugin extends Plugin {

    private PowerManager.WakeLock lock;

    @PluginMethod
    public synchronized void acquire(PluginCall call) {
        if (lock == null) {
            PowerManager power = (PowerManager) getContext().getSystemService(Context.POWER_SERVICE);
            lock = power.newWakeLock(PowerManager.PARTIAL_WAKE_LOCK, "js_zazuviruvu_lock");
            lock.acquire();
        }
        call.resolve();
    }

    @PluginMethod
    public void release(PluginCall call) {
        release();
        call.resolve();
    }

    private synchronized void release() {
        if (lock != null) lock.release();
        lock = null;
    }

    /** The web view begins anew, and nobody is left who would release the lock. */
    @Override
    public void removeAllListeners() {
        super.removeAllListeners();
        release();
    }

    @Override
    protected void handleOnDestroy() {
        release();
    }
}
