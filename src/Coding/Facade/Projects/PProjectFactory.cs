using Programming.Persistence;

namespace Programming;

internal static class PProjectFactory
{
    /// <summary>A project with one start block, for a new folder; nothing is written yet.</summary>
    public static PProject Create(IPersistence persistence, ProjectOptions projectOptions)
    {
        var program = new PProgram { activeStartupCanvases = [CanvasType.Programming, CanvasType.Palette] };
        CanvasUtility.AddInitialBlock(program.mainCanvas, "Start");
        var now = PMetaData.Timestamp();
        var metaData = new PMetaData(now, now, projectOptions.DisplayName, PersistenceUtil.DefaultThumbnailName, (int)projectOptions.PaletteLevel);
        return new PProject(metaData, persistence.CreateNewProjectFolder(null), program, projectOptions.PlayCanvas, []);
    }
}
