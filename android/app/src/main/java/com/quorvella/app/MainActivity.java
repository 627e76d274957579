package com.quorvella.app;

import android.os.Bundle;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle state) {
        // The bridge is built in super.onCreate, with the plug-ins that are known by then.
        registerPlugin(InstagramShare.class);
        super.onCreate(state);
    }
}
