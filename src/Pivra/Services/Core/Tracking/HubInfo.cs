namespace Kivo.Core.Tracking;

/// <summary>Which build of the services layer this is.</summary>
public sealed class HubInfo
{
    public string Version { get; private set; } = ApplicationVersion.Version().ToString(3);

    public DateTime ReleaseDate { get; private set; }

    public void Init(string version, DateTime releaseDate) => (Version, ReleaseDate) = (version, releaseDate);
}
