namespace Pivra.Ble.Permissions;

public interface INativeRequester : IPermissionsRequester, IFeatureRequester;
