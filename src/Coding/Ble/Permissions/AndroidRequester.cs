namespace Pivra.Ble.Permissions;

/// <summary>Asks the Android permissions plugin, which answers by messages.</summary>
internal sealed class AndroidRequester : INativeRequester
{
    private const string PluginClass = "com.pivra.permissions.PermissionsPlugin";

    private readonly NativeObject? plugin;

    public AndroidRequester(NativeClasses nativeClasses)
    {
        plugin = nativeClasses.Find(PluginClass);
        plugin?.Call("initialize");
        App.World.Log.Log($"javaclass null: = {plugin is null}");
        App.World.Log.Log($"javainstance null: {FindInstance() is null}");
    }

    public void RequestPermissionStatus(PermissionType permission) => Ask("requestPermissionStatus", (int)permission);

    public void RequestPermission(PermissionType permission) => Ask("requestPermission", (int)permission);

    public void RequestFeatureStatus(FeatureType feature) => Ask("requestFeatureStatus", (int)feature);

    public void RequestFeature(FeatureType feature) => Ask("requestFeature", (int)feature);

    private void Ask(string method, int subject)
    {
        var instance = FindInstance()
            ?? throw new InvalidOperationException($"The permissions plugin '{PluginClass}' is missing, so {method} can't be answered.");
        instance.Call(method, subject);
    }

    private NativeObject? FindInstance() => plugin?.Get<NativeObject?>("instance");
}
