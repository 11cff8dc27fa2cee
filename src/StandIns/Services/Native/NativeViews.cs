namespace StandIns.Services.Native;

/// <summary>The plugin's alerts. Whoever can show one listens, and a test answers it by itself.</summary>
public sealed class NativeViews
{
    public event Action<NativeAlert>? Showing;

    public NativeViews New() => this;

    public void ShowAlertView(object activity, string title, string message, string yesText, string noText, object callback) =>
        Showing?.Invoke(new NativeAlert(title, message, yesText, noText, callback));
}
