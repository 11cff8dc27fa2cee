/*
 * Calls Android for two things: a yes/no alert, shown by the plugin, and the app's settings page,
 * opened with an intent built here. Both go through the activity given to the constructor.
 */
namespace Kivo.Core.Native;

public sealed class AndroidNativeViewsBridge(NativeClasses classes, NativeObject activity)
{
    private const int StartInNewTask = 0x10000000;

    private readonly NativeObject plugin = classes.New("com.kivo.core.NativeViews");

    public void ShowAlertView(string title, string message, string yesText, string noText, AlertViewCallback callback) =>
        plugin.Call("showAlertView", activity, title, message, yesText, noText, callback);

    /// <summary>Opens the app's page in the system's settings.</summary>
    public void RedirectToSettings()
    {
        // Builds an address of the form "package:name", which tells the settings screen whose
        // details to show; the last argument is the fragment, which is not needed.
        var page = classes["android.net.Uri"].Call<NativeObject>("fromParts", "package", activity.Call<string>("getPackageName"), null);
        var intent = classes.New("android.content.Intent", "android.settings.APPLICATION_DETAILS_SETTINGS", page);
        intent.Call("addCategory", "android.intent.category.DEFAULT");
        intent.Call("setFlags", StartInNewTask);
        activity.Call("startActivity", intent);
    }

    /// <summary>The plugin calls its method by name, on a thread of its own.</summary>
    public sealed class AlertViewCallback(Action<int> alertHandler)
    {
        /// <summary>
        /// Runs the handler on the plugin's thread, so a handler that touches the scene must first
        /// switch to the main thread, as DialogViewBridge does.
        /// </summary>
        public void onButtonTapped(int index) => alertHandler(index);
    }
}
