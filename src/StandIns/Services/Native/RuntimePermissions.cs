/*
 * Decides each permission an app asks for from the phone's state and its own count of refusals,
 * then reports through PluginThread, which waits for the callback before the next name is decided.
 */
namespace StandIns.Services.Native;

/// <summary>The plugin's requests for permissions. An owner who has said no twice isn't asked again.</summary>
internal sealed class RuntimePermissions(Phone phone)
{
    private readonly Dictionary<PhonePermission, int> refusals = [];

    public RuntimePermissions New() => this;

    public bool IsPermissionGranted(object activity, string name) => phone.Granted.Contains(PermissionOf(name));

    public void RequestPermissionAsync(object activity, string[] names, object callback)
    {
        foreach (var name in names)
            PluginThread.Call(callback, Ask(PermissionOf(name)), name);
    }

    private static PhonePermission PermissionOf(string name) =>
        name == "android.permission.CAMERA" ? PhonePermission.Camera : throw new ArgumentException($"The app has declared no permission '{name}'.");

    private string Ask(PhonePermission permission)
    {
        var refused = refusals.GetValueOrDefault(permission);
        // From the second refusal on, nothing is granted here, even if OwnerAgrees has become true
        // since.
        if (phone.OwnerAgrees && refused < 2)
            phone.Granted.Add(permission);
        // An earlier grant also counts, whatever OwnerAgrees says now, and leaves the count alone.
        if (phone.Granted.Contains(permission))
            return "OnPermissionGranted";

        // The first refusal (refused is 0) gives "OnPermissionDenied", the second and later ones
        // the final answer.
        refusals[permission] = refused + 1;
        return refused == 0 ? "OnPermissionDenied" : "OnPermissionDeniedAndDontAskAgain";
    }
}
