using System.Collections;
using Kivo.Core;
using Kivo.Core.Localization;
using Kivo.Core.Native;
using Kivo.Logger;
using ZXing;

namespace Kivo.ProximityService;

/// <summary>
/// The page that scans QR codes. It asks for the camera's permission, but there is no camera yet: whoever adds one hands
/// its pictures to <see cref="TakeFrame"/>.
/// </summary>
public sealed class ProximityServiceManager : Component
{
    private const string ANDROID_DIALOG_TERM = "Native/Android settings dialog";
    private const string ANDROID_SETTINGS_TERM = "UI/Settings";
    private const string ANDROID_CANCEL_TERM = "Native/Android cancel";
    private const string IOS_DIALOG_TERM = "Native/Ios settings dialog";
    private const string IOS_SETTINGS_TERM = "UI/Settings";
    private const string IOS_CANCEL_TERM = "UI/Cancel";
    private const double PauseAfterCode = 2;

    private static readonly ILog Logger = LogManager.GetLogger<ProximityServiceManager>();

    private readonly PermissionsBridge permissionsBridge = new();
    private readonly DialogViewBridge dialogViewBridge = new();
    private readonly IReader reader = new Reader();

    private Action<Result>? onDecodeCallback;
    private Routine? pause;
    private volatile CancellationTokenSource? cancellationTokenSource;
    private volatile bool decodeInProgress;

    public bool IsReady => false;

    public bool IsPlaying => false;

    /// <summary>Whether a frame would be looked at now.</summary>
    public bool WantsFrame => !decodeInProgress && cancellationTokenSource is { IsCancellationRequested: false };

    /// <param name="onDecodeCallback">Gets each code, on the main thread. It replaces the one before.</param>
    public void ScanCode(Action<Result>? onDecodeCallback) => this.onDecodeCallback = onDecodeCallback;

    public void OpenCamera()
    {
        cancellationTokenSource = new CancellationTokenSource();
        permissionsBridge.CheckCameraPermissions(OnSuccess: null, RequestPermission, OfferSettings);
    }

    public void CloseCamera() => cancellationTokenSource = null;

    /// <summary>Has the picture decoded beside the main thread, if one is wanted.</summary>
    /// <inheritdoc cref="IReader.SetData"/>
    public void TakeFrame(Color[] pixels, int width, int height)
    {
        if (!WantsFrame)
            return;

        decodeInProgress = true;
        reader.SetData(pixels, width, height);
        reader.Scan(OnTaskFinished, cancellationTokenSource!.Token);
    }

    /// <summary>The end of one decode, on the thread that did it.</summary>
    public void OnTaskFinished(Result? result)
    {
        if (result is not null)
        {
            cancellationTokenSource?.Cancel();
            if (onDecodeCallback is not null)
                ThreadDispatcher.RunOnMainThread(() => SendCallback(result));
        }

        // Last, or another frame could slip in before the cancellation.
        decodeInProgress = false;
    }

    protected override void OnDisabled() => StopRoutine(pause);

    private static string Text(string term) => LocalizationManager.Instance!.GetText(term);

    private static string Plea(string term) => Text(term).Replace("$", Product.Name);

    private void RequestPermission() => permissionsBridge.RequestCameraPermission(OnGranted: null, () => Logger.Info("Permission denied"), OfferSettings);

    private void OfferSettings()
    {
        if (World.Platform.Name == PlatformNames.Android)
            Ask("", Plea(ANDROID_DIALOG_TERM), Text(ANDROID_SETTINGS_TERM).ToUpperInvariant(), Text(ANDROID_CANCEL_TERM));
        else if (World.Platform.Name == PlatformNames.IOS)
            Ask(Plea(IOS_DIALOG_TERM), "", Text(IOS_SETTINGS_TERM), Text(IOS_CANCEL_TERM));

        void Ask(string title, string message, string yes, string no) => dialogViewBridge.ShowDialog(title, message, yes, no, dialogViewBridge.OpenSettings, noAction: null);
    }

    private void SendCallback(Result result)
    {
        // The page may have been left while the worker decoded.
        if (!this.IsAlive() || !IsActiveAndEnabled)
            return;

        StopRoutine(pause);
        pause = StartRoutine(ScanAgainLater());
        onDecodeCallback?.Invoke(result);
    }

    private IEnumerator ScanAgainLater()
    {
        yield return Pause.Seconds(PauseAfterCode);
        cancellationTokenSource = new CancellationTokenSource();
    }
}
