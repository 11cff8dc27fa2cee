using Kivo.Logger;
using Modules.Common.Features;

namespace Pivra;

/// <summary>What ships with the app: the files of the content folder, and the templates that are built by code.</summary>
public static class AppResources
{
    public static ResourceLibrary Load()
    {
        var resources = new ResourceLibrary();
        resources.AddFolder(Folders.Shipped("resources"));
        resources.Add("Programming/Fonts/Roboto-Bold", Font.Named("Roboto-Bold"));
        AddTemplate(resources, "Logging/RuntimeLogViewAppender", RuntimeLogViewTemplate.Build);
        AddTemplate(resources, "Modules/FeatureManager", FeatureTemplates.BuildFeatureManager);
        return resources;
    }

    private static void AddTemplate(ResourceLibrary resources, string path, Action<EngineObject> build) =>
        resources.Add(path, new Template(Path.GetFileName(path), build));
}
