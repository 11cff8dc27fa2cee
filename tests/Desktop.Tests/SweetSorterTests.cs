/*
 * Plays the sweet sorter in the whole app, opened as a project of the user's, and checks its
 * picture, its run on the simulated hub and that a change is kept. The constructor opens the
 * sample, so each test begins on its canvas. The tests drag by fixed points and read the outcome
 * from the app's global canvas and snap system.
 */
using System.Numerics;
using Engine.Input;
using Halix;
using Modules.SnapSystem;
using Programming;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using Tests;

namespace Desktop.Tests;

/// <summary>The sweet sorter: it waits for a colour and turns motor A to a side.</summary>
[Collection("There is one app at a time")]
public sealed class SweetSorterTests : IDisposable
{
    private static readonly Vector2 Motor = new(730, 200);

    private readonly DesktopWorld app = new();

    public SweetSorterTests() => app.Whole.OpenSample("SweetSorter");

    public void Dispose() => app.Dispose();

    [Fact]
    public void It_looks_as_it_did_while_a_block_is_dragged_through_a_running_program()
    {
        Play();
        app.Hold(Motor, new Vector2(443, 408));
        app.World.StepSeconds(1);
        Likeness.AssertAsBefore("SweetSorter.png", app.Picture);
    }

    [Fact]
    public void Its_program_runs_on_the_hub()
    {
        Play();
        // Ends the wait that Play has left the program in; motor A then goes to 90.
        app.Hub.State.Color = SensedColor.Red;
        Assert.True(app.World.StepUntil(() => app.Hub.State.Motors[Socket.A].Position == 90));
        app.World.Tap("Socket/Stop");
        Assert.Empty(Running);
        Assert.Empty(app.World.Log.Errors);
    }

    [Fact]
    public void A_change_is_there_when_the_project_is_opened_again()
    {
        // The record is fetched while the project is open, to open the same one again below.
        var (record, before) = (PersistenceManager.GetPersistenceInfo<CodeCanvasSceneInfo>(EScene.CodeCanvas)!, StripCount);

        app.Drag(Motor, new Vector2(1000, 540));
        // The block dragged away makes a strip of its own.
        Assert.Equal(before + 1, StripCount);
        app.Whole.Open(record, ELoadingPanelType.CreativeCanvas);
        app.Whole.Connect();

        // Counted on the canvas that was opened anew, so the strip must have been saved.
        Assert.Equal(before + 1, StripCount);
        // Finds the block where the first drag left it, so its place must have been kept as well
        // as its strip.
        app.Drag(new Vector2(1000, 540), Motor);
        Assert.Equal(before, StripCount);
    }

    private static int StripCount => CanvasHandler.Instance.CurrentProgrammingCanvasView.GetSequences().Count();

    private static List<IBlock> Blocks => [.. SnapSystemFacade.RealSnapBlockWorld.GetAllSnapBlocks().OfType<IBlock>()];

    private static List<string> Running => [.. Blocks.OfType<IInstructionBlock>().Where(block => block.HighlightedBy is not null).Select(block => block.Definition.TypeName)];

    private void Play()
    {
        app.World.Tap("Socket/Play");
        // Returns with the program waiting at that block, a state that holds until the sensor sees
        // something.
        Assert.True(app.World.StepUntil(() => Running.Contains("WaitForTrue")));
    }
}
