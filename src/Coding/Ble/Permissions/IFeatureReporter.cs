namespace Pivra.Ble.Permissions;

public interface IFeatureReporter
{
    /// <summary>Tells whether the feature is enabled.</summary>
    event Action<FeatureType, bool>? OnFeatureChanged;
}
