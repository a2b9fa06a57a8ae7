package APP_PACKAGE;

import android.content.Context;
import android.content.Intent;
import android.content.IntentFilter;
import android.net.wifi.ScanResult;
import android.net.wifi.WifiManager;
import android.os.BatteryManager;
import com.getcapacitor.JSArray;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/** Tells the state of the battery and which Wi-Fi access points the last scan found. */
@CapacitorPlugin(name = "AntiSpam")
public class AntiSpamPlugin extends Plugin {

    @PluginMethod
    public void getBattery(PluginCall call) {
        IntentFilter changes = new IntentFilter(Intent.ACTION_BATTERY_CHANGED);
        Intent battery = getContext().registerReceiver(null, changes);
        JSObject sample = new JSObject();
        sample.put("level", read(battery, BatteryManager.EXTRA_LEVEL, 0));
        sample.put("status", read(battery, BatteryManager.EXTRA_STATUS, -1));
        sample.put("voltage", read(battery, BatteryManager.EXTRA_VOLTAGE, 0));
        sample.put("temperature", read(battery, BatteryManager.EXTRA_TEMPERATURE, 0));
        call.resolve(sample);
    }

    private static int read(Intent battery, String name, int absent) {
        return battery == null ? absent : battery.getIntExtra(name, absent);
    }

    @PluginMethod
    public void getWiFiList(PluginCall call) {
        Context context = getContext().getApplicationContext();
        WifiManager wifi = (WifiManager) context.getSystemService(Context.WIFI_SERVICE);
        JSArray list = new JSArray();
        try {
            for (ScanResult result : wifi.getScanResults()) {
                JSObject point = new JSObject();
                point.put("bssid", result.BSSID);
                list.put(point);
            }
        } catch (SecurityException refused) {
            // Without the permission nothing is in range.
        }
        JSObject answer = new JSObject();
        answer.put("list", list);
        call.resolve(answer);
    }
}
