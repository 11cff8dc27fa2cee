namespace Pivra.Ble.Permissions;

/// <summary>Grants every permission and enables every feature, within the request.</summary>
public sealed class EditorRequester(INativeCallbackReceiver callbackReceiver) : INativeRequester
{
    public void RequestPermissionStatus(PermissionType permission) => RequestPermission(permission);

    public void RequestPermission(PermissionType permission) =>
        callbackReceiver.OnNativeMessageReceived($"OnPermissionChanged|{permission:D}|{true}");

    public void RequestFeatureStatus(FeatureType feature) => RequestFeature(feature);

    public void RequestFeature(FeatureType feature) =>
        callbackReceiver.OnNativeMessageReceived($"OnFeatureChanged|{feature:D}|{true}");
}
