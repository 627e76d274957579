package com.quorvella.app;

import android.content.Intent;
import android.os.Bundle;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle state) {
        // Android starts an app that it has ended with its first intent: an old link, push or share would be followed anew.
        if (state != null || (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
            setIntent(new Intent(Intent.ACTION_MAIN));
        }
        // The bridge is built in super.onCreate, with the plug-ins that are known by then.
        registerPlugin(InstagramShare.class);
        super.onCreate(state);
    }
}
