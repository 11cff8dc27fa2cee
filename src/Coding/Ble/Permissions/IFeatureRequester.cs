namespace Pivra.Ble.Permissions;

/// <summary>Every request is answered later by <see cref="IFeatureReporter.OnFeatureChanged"/>.</summary>
public interface IFeatureRequester
{
    /// <summary>Asks for the present state only.</summary>
    void RequestFeatureStatus(FeatureType feature);

    /// <summary>May ask the user to switch it on first.</summary>
    void RequestFeature(FeatureType feature);
}
