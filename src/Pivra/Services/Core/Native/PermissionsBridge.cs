namespace Kivo.Core.Native;

/// <summary>The permission to use the camera. All actions run on the main thread.</summary>
public sealed class PermissionsBridge
{
    private static AndroidPermissionsBridge Android => NativeBridgeAndroid.Instance.Permissions;

    /// <param name="OnFailedDontAsk">Never runs: only a request can find that out.</param>
    public void CheckCameraPermissions(Action? OnSuccess, Action? OnFailed, Action? OnFailedDontAsk) =>
        (Android.IsPermissionGranted(AndroidPermissionsBridge.CAMERA_PERMISSION) ? OnSuccess : OnFailed)?.Invoke();

    public void RequestCameraPermission(Action? OnGranted, Action? OnDenied, Action? OnDeniedDontAskAgain) =>
        Android.RequestPermission(AndroidPermissionsBridge.CAMERA_PERMISSION, new(OnMainThread(OnGranted), OnMainThread(OnDenied), OnMainThread(OnDeniedDontAskAgain)));

    private static Action<string> OnMainThread(Action? action) => _ => ThreadDispatcher.RunOnMainThread(() => action?.Invoke());
}
