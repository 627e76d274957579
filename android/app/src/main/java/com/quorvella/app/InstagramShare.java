package com.quorvella.app;

import android.content.Intent;
import android.net.Uri;
import androidx.core.content.FileProvider;
import com.getcapacitor.JSArray;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.io.File;
import org.json.JSONException;

/** Starts an Instagram story or reel with a file of the app's album. src/platform/other-apps.ts calls it. */
@CapacitorPlugin(name = "InstagramShare")
public class InstagramShare extends Plugin {

    private static final String INSTAGRAM = "com.instagram.android";

    @PluginMethod
    public void share(PluginCall call) {
        String appId = call.getString("appId");
        if (appId == null || appId.isEmpty()) {
            call.reject("Instagram takes no files without a Facebook app id");
            return;
        }
        try {
            boolean reel = "REEL".equals(call.getString("target"));
            Uri file = chooseFile(call.getArray("filePaths", new JSArray()), reel);
            Intent intent = reel ? reelIntent(file, appId) : storyIntent(appId);
            intent.setPackage(INSTAGRAM);
            intent.setDataAndType(file, typeOf(file));
            intent.addFlags(Intent.FLAG_GRANT_READ_URI_PERMISSION);
            // The flag's grant ends with the activity that receives it, and Instagram passes the file on to others.
            getContext().grantUriPermission(INSTAGRAM, file, Intent.FLAG_GRANT_READ_URI_PERMISSION);
            getActivity().startActivity(intent);
            call.resolve();
        } catch (JSONException | RuntimeException error) {
            // Such as a phone without Instagram. Capacitor ends the app on an exception that a plug-in lets through.
            call.reject(error.toString(), error);
        }
    }

    /** Instagram takes one file: a story the first, a reel its video rather than a picture. */
    private Uri chooseFile(JSArray paths, boolean preferVideo) throws JSONException {
        for (int index = 0; preferVideo && index < paths.length(); index++) {
            Uri file = addressOf(paths.getString(index));
            if (typeOf(file).startsWith("video/")) return file;
        }
        return addressOf(paths.getString(0));
    }

    private Uri addressOf(String path) {
        return FileProvider.getUriForFile(getContext(), getContext().getPackageName() + ".fileprovider", new File(path));
    }

    /** The request's "mediaType" won't do: it is that of the last file, which for a reel may be the cover. */
    private String typeOf(Uri file) {
        String type = getContext().getContentResolver().getType(file);
        return type == null ? "image/*" : type;
    }

    private static Intent storyIntent(String appId) {
        return new Intent("com.instagram.share.ADD_TO_STORY").putExtra("source_application", appId);
    }

    private static Intent reelIntent(Uri file, String appId) {
        return new Intent("com.instagram.share.ADD_TO_REEL")
            .putExtra("com.instagram.platform.extra.APPLICATION_ID", appId)
            .putExtra(Intent.EXTRA_STREAM, file);
    }
}
