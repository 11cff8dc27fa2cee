using Modules.Common.Manager;

namespace Pivra.Ble.Permissions;

/// <summary>Offers the permission bridge to the rest of the app while the coding component runs.</summary>
public sealed class NativePermissionsManager : IManager
{
    private static readonly ClassWide<PermissionsBridge> Published = new();

    /// <summary>Null while the coding component isn't running.</summary>
    public static INativeReporter? GetNativeReporter => Published.Value;

    /// <summary>Null while the coding component isn't running.</summary>
    public static INativeRequester? GetNativeRequester => Published.Value;

    public IReadOnlyList<Type> DependencyTypes => [typeof(NativeCallbackManager)];

    public void Initialize(IManagerBundle bundle)
    {
        var receiver = bundle.GetManager<NativeCallbackManager>();
        Published.Value = new PermissionsBridge(PermissionsBridgeBuilder.GetPlatformDependentRequester(receiver), receiver);
    }

    public void TearDown() => Published.Value = null;
}
