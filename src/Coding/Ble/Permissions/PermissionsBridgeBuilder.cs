namespace Pivra.Ble.Permissions;

public static class PermissionsBridgeBuilder
{
    private static readonly ClassWide<PermissionsBridge> Default = new(static () =>
    {
        var receiver = NativeCallbackReceiverBuilder.GetDefault();
        return new PermissionsBridge(GetPlatformDependentRequester(receiver), receiver);
    });

    public static PermissionsBridge GetDefault() => Default.Value;

    /// <param name="callbackReceiver">For platforms whose requester answers by itself.</param>
    public static INativeRequester GetPlatformDependentRequester(INativeCallbackReceiver callbackReceiver) =>
        new AndroidRequester(App.World.Platform.NativeClasses);
}
