using System.Numerics;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>Draws a project that isn't open, on a canvas that nobody sees, and leaves the open one as it is.</summary>
internal static class StoredProjectPicture
{
    public static void Take(PProject project, ThumbnailGenerationOptions options, Action<PixelTexture?> onComplete)
    {
        var canvas = ReadProgram(project.ProjectLocation, options.ProgramFileName).mainCanvas;
        var content = Build(canvas, project.compositeBlockDefinitions);
        ThumbnailGenerator.Instance.GenerateThumbnail(
            Finish, 1u << LayerManager.ThumbnailLayer, new Vector3(canvas.viewState.position, 0), uploadToGPU: true, backgroundColor: null, canvas.viewState.scale, options.Dimensions);

        // The blocks leave the layer first, since the next picture may be asked for within the callback.
        void Finish(PixelTexture? picture)
        {
            LayerManager.SetLayer(content.Transform, 0);
            App.World.Destroy(content);
            project.compositeBlockDefinitions.ForEach(block => block.resourceScope?.Dispose());
            onComplete(picture);
        }
    }

    private static PProgram ReadProgram(IProjectFolder folder, string fileName) =>
        JsonParser.Parser.DeserializeJson<PProgram>(folder.ReadText(fileName, isRequired: true) ?? "")
        ?? throw new InvalidDataException($"There is no program in '{fileName}'.");

    /// <summary>Blocks are looked up in the catalogue only while they are built.</summary>
    private static EngineObject Build(PCanvas canvas, List<PCompositeBlockDefinition> ownBlocks)
    {
        var catalogue = BlockDefinitionManager.Instance;
        var ofOpenProject = catalogue.CustomBlockSet;
        try
        {
            catalogue.SetCustomBlockSet(ownBlocks.ConvertAll(BlockModelFactory.CreateCompositeBlockDefinition));
            return CanvasHandler.Instance.CreateCanvasContent(canvas);
        }
        finally
        {
            catalogue.SetCustomBlockSet(ofOpenProject);
        }
    }
}
