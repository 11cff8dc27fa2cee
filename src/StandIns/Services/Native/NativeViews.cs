/*
 * Packs an alert's texts and its callback into one NativeAlert and hands it to NativeAlertScreen;
 * the activity isn't used.
 */
using Engine.Objects;

namespace StandIns.Services.Native;

/// <summary>The plugin's alerts.</summary>
internal sealed class NativeViews(World app)
{
    public NativeViews New() => this;

    public void ShowAlertView(object activity, string title, string message, string yesText, string noText, object callback) =>
        NativeAlertScreen.Show(app, new NativeAlert(title, message, yesText, noText, callback));
}
