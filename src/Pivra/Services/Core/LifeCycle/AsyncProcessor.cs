using System.Collections;
using Kivo.Logger;

namespace Kivo.Core;

/// <summary>What the native browser tab calls back, by messages to the object "AsyncProcessor".</summary>
public sealed class AsyncProcessor : Component
{
    private static readonly ILog Logger = LogManager.GetLogger<AsyncProcessor>();
    private static readonly Pause TimeForAReply = Pause.Seconds(1);

    private ScreenService? screenService;
    private bool isNativeBrowserViewOpened;
    private int viewNumber;

    public delegate void OnAuth(string response);

    public delegate void OnViewClosed();

    public event OnAuth? OnAuthEvent;

    public event OnViewClosed? OnViewClosedEvent;

    public void Init(ScreenService screenService) => this.screenService = screenService;

    /// <summary>From now on, coming back to the app means that the tab is closed.</summary>
    public void OpenNativeBrowserView()
    {
        viewNumber++;
        isNativeBrowserViewOpened = true;
    }

    /// <param name="response">The login's redirect. It holds secrets, and is never logged.</param>
    public void OnAuthReply(string response) => OnAuthEvent?.Invoke(response);

    public void OnNativeViewClosed(string? response)
    {
        Logger.Info("OnNativeViewClosed");
        isNativeBrowserViewOpened = false;
        OnViewClosedEvent?.Invoke();
    }

    protected override void OnCreated() => Object.KeepAcrossScenes();

    protected override void OnUpdate() => screenService?.Update();

    protected override void OnAppFocus(bool hasFocus) => ReportResume(hasFocus);

    protected override void OnAppPaused(bool isPaused) => ReportResume(!isPaused);

    private void ReportResume(bool isBack)
    {
        if (isBack && isNativeBrowserViewOpened)
            StartRoutine(CloseAfterResume(viewNumber));
    }

    /// <summary>
    /// A tab that was opened during the wait isn't the one that the user has left, and an app that has come back without
    /// the focus still lies behind its tab.
    /// </summary>
    private IEnumerator CloseAfterResume(int view)
    {
        yield return TimeForAReply;
        if (view == viewNumber && World.HasFocus)
            OnNativeViewClosed(null);
    }
}
