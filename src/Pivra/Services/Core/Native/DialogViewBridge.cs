/*
 * Passes a question to the Android bridge and brings the answer back to the main thread. The
 * bridge must exist by then, or Instance throws.
 */
namespace Kivo.Core.Native;

/// <summary>Asks a question in the system's own dialog.</summary>
public sealed class DialogViewBridge
{
    private const int PositiveButton = -1;

    /// <summary>
    /// Button -1 runs yesAction and any other index noAction; a null action does nothing.
    /// </summary>
    public void ShowDialog(string title, string message, string yesText, string noText, Action? yesAction, Action? noAction) =>
        NativeBridgeAndroid.Instance.NativeViews.ShowAlertView(title, message, yesText, noText, new(button =>
            ThreadDispatcher.RunOnMainThread(() => (button == PositiveButton ? yesAction : noAction)?.Invoke())));

    public void OpenSettings() => NativeBridgeAndroid.Instance.NativeViews.RedirectToSettings();
}
