namespace Pivra.Ble.Permissions;

public interface INativeReporter : IPermissionsReporter, IFeatureReporter;
