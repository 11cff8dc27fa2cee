/*
 * Asks the Android plugin whether a permission is granted, or requests one or more. A check
 * answers at once through its return value; a request answers later through an
 * AndroidPermissionCallback, whose methods pass the permission's name on to its events.
 */
namespace Kivo.Core.Native;

public sealed class AndroidPermissionsBridge(NativeClasses classes, NativeObject activity)
{
    public const string CAMERA_PERMISSION = "android.permission.CAMERA";

    private readonly NativeObject plugin = classes.New("com.kivo.core.RuntimePermissions");

    public bool IsPermissionGranted(string permissionName) => plugin.Call<bool>("IsPermissionGranted", activity, permissionName);

    /// <summary>
    /// Wraps the single name in an array, so that both overloads reach the plugin through the same
    /// call.
    /// </summary>
    public void RequestPermission(string permissionName, AndroidPermissionCallback callback) => RequestPermission([permissionName], callback);

    public void RequestPermission(string[] permissionNames, AndroidPermissionCallback callback) =>
        plugin.Call("RequestPermissionAsync", activity, permissionNames, callback);

    /// <summary>The plugin calls its methods by name, on a thread of its own.</summary>
    public sealed class AndroidPermissionCallback(
        Action<string>? onGrantedCallback,
        Action<string>? onDeniedCallback,
        Action<string>? onDeniedAndDontAskAgainCallback)
    {
        /// <summary>
        /// The constructor's handler is the event's first subscriber; others can be added
        /// afterwards. With null and no subscriber, the answer is dropped silently.
        /// </summary>
        public event Action<string>? OnPermissionGrantedAction = onGrantedCallback;

        public event Action<string>? OnPermissionDeniedAction = onDeniedCallback;

        public event Action<string>? OnPermissionDeniedAndDontAskAgainAction = onDeniedAndDontAskAgainCallback;

        public void OnPermissionGranted(string permissionName) => OnPermissionGrantedAction?.Invoke(permissionName);

        public void OnPermissionDenied(string permissionName) => OnPermissionDeniedAction?.Invoke(permissionName);

        /// <summary>
        /// Falls back to the plain denial when nobody subscribed to this event: with only a denied
        /// handler set, that one runs. When both are set, only the more specific one runs.
        /// </summary>
        public void OnPermissionDeniedAndDontAskAgain(string permissionName) =>
            (OnPermissionDeniedAndDontAskAgainAction ?? OnPermissionDeniedAction)?.Invoke(permissionName);
    }
}
