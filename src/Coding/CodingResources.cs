using Pivra.Audio;
using Pivra.Connection;
using Pivra.Framework;
using Programming;

namespace Pivra;

/// <summary>What ships with the coding component: the files of the content folder, and what its subsystems build by code.</summary>
public static class CodingResources
{
    /// <param name="blueprints">With those of the host, if there is one.</param>
    public static ResourceLibrary Load(IEnumerable<Blueprints> blueprints)
    {
        var resources = new ResourceLibrary();
        resources.AddFolder(Folders.Shipped("resources"));
        foreach (var list in blueprints)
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
        FrameworkBlueprints.List(),
        CodingBlueprints.List(),
        ConnectionBlueprints.List(),
        AudioBlueprints.List(),
    ];
}
