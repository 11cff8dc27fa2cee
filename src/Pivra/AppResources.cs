using Halix;
using Kivo;

namespace Pivra;

/// <summary>What ships with the app: the files of the content folder, and what its subsystems build by code.</summary>
public static class AppResources
{
    public static ResourceLibrary Load() => CodingResources.Load(ListBlueprints());

    public static Blueprints[] ListBlueprints() =>
    [
        .. CodingResources.ListBlueprints(),
        HostBlueprints.List(),
        ShellBlueprints.List(),
        ServicesBlueprints.List(),
    ];
}
