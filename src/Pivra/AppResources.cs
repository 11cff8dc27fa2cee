using Halix;
using Kivo;

namespace Pivra;

/// <summary>What ships with the app: the files of the content folder, and what its subsystems build by code.</summary>
public static class AppResources
{
    public static ResourceLibrary Load()
    {
        var resources = new ResourceLibrary();
        resources.AddFolder(Folders.Shipped("resources"));
        foreach (var list in ListBlueprints())
        {
            foreach (var (path, build) in list.Templates)
                resources.Add(path, new Template(Path.GetFileName(path), build));
            foreach (var (path, asset) in list.Assets)
                resources.Add(path, asset);
        }

        return resources;
    }

    public static Blueprints[] ListBlueprints() =>
    [
        .. CodingResources.ListBlueprints(),
        HostBlueprints.List(),
        ShellBlueprints.List(),
        ServicesBlueprints.List(),
    ];
}
