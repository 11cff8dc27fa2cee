/*
 * Turns a stored project into blocks on the current canvas view. Open loads the project from its
 * folder and hands it to Show, which takes a project that is already in memory. Show first ends
 * and clears what was there, then sets up what the new blocks build on, and only then makes their
 * views and refreshes them.
 */
using System.Numerics;
using Programming;
using Programming.Persistence;

namespace Desktop.Samples;

/// <summary>Puts a stored project on the canvas, in place of what was there, for as long as the <see cref="CanvasHandler"/> can't do so itself.</summary>
public static class ProjectOpener
{
    public static PProject Open(IProjectFolder folder)
    {
        var project = PersistenceManager.Instance.LoadProject(folder, allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: false);
        Show(project);
        return project;
    }

    public static void Show(PProject project)
    {
        InteractionLifespan.SetInteraction(null);
        ExecutionManager.Instance.GlobalStop();
        var view = CanvasHandler.Instance.CurrentProgrammingCanvasView;
        view.ClearCanvas();

        // The project's own composite blocks are made known before the main canvas is read, since
        // it can contain them.
        BlockDefinitionManager.Instance.SetCustomBlockSet(project.compositeBlockDefinitions.ConvertAll(BlockModelFactory.CreateCompositeBlockDefinition));
        ExecutionEngine.Instance.Environment.ProjectAudioBank = new ProjectAudioBank(project.ProjectLocation);
        ExecutionManager.Instance.SetupPreExecution(project.program);
        var canvas = project.program.mainCanvas;
        // A result that isn't null means failure; by then the old canvas has already been cleared.
        if (ProjectDeserializer.InstanceForVisibleCanvas.LoadBlockViews(canvas, view) is { } error)
            throw new InvalidDataException($"{error}: the log tells what is wrong with \"{project.metaData?.name}\".");

        ValueFlavourManager.Instance.Updater.MarkAllAsDirty();
        ValueFlavourManager.Instance.UpdateFlavours();
        ExecutionHighlightManager.Instance.UpdateExecutionVisuals();
        CanvasHandler.Instance.RunAllBlockVisitors(project);
        CameraManager.Instance.CameraWorldPosition = new Vector3(canvas.viewState.position, 0);
        CameraManager.Instance.ZoomTo(canvas.viewState.scale);
    }
}
