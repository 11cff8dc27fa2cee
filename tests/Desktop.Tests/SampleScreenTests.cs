/*
 * Opens the sample screen in a desktop world and tests its picture, its run on the simulated hub,
 * and where changes are kept. Blocks are dragged by fixed points on the canvas, and the outcome is
 * read from the app's global canvas and snap system, which is why the class belongs to the
 * collection that runs one test at a time. Play comes only after the hub is connected.
 */
using System.Numerics;
using Engine.Files;
using Engine.Input;
using Modules.SnapSystem;
using Programming;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using Tests;
using Tool.Samples;

namespace Desktop.Tests;

/// <summary>The sweet sorter: it waits for a colour and turns motor A to a side.</summary>
[Collection("There is one app at a time")]
public sealed class SampleScreenTests : IDisposable
{
    private static readonly Vector2 Motor = new(730, 200);

    private readonly DesktopWorld app = new(SampleScreen.Open);

    public void Dispose() => app.Dispose();

    [Fact]
    public void It_looks_as_it_did_while_a_block_is_dragged_through_a_running_program()
    {
        ConnectAndPlay();
        app.Hold(Motor, new Vector2(443, 408));
        app.World.StepSeconds(1);
        Likeness.AssertAsBefore("SampleScreen.png", app.Picture);
    }

    [Fact]
    public void Its_program_runs_on_the_hub()
    {
        ConnectAndPlay();
        // The program stands at its WaitForTrue block until the sensor reports a colour; red sends
        // motor A to 90.
        app.Hub.State.Color = SensedColor.Red;
        Assert.True(app.World.StepUntil(() => app.Hub.State.Motors[Socket.A].Position == 90));
        Press("Stop");
        Assert.Empty(Running);
        Assert.Empty(app.World.Log.Errors);
    }

    [Fact]
    public void A_change_stays_in_the_users_copy()
    {
        var shipped = Path.Combine(Folders.Shipped("samples"), "SweetSorter", "program.json");
        // The second value is the count expected after the drag, which pulls one block out into a
        // strip of its own.
        var before = (File.ReadAllText(shipped), StripCount + 1);

        app.Drag(Motor, new Vector2(1000, 540));
        Assert.Equal(before.Item2, StripCount);
        // Going to the next sample and back opens this one again, so the count below comes from
        // what was kept.
        Press("Next");
        app.World.StepSeconds(0.5);
        Press("Previous");
        app.World.StepSeconds(1);

        Assert.Equal(before, (File.ReadAllText(shipped), StripCount));
        // Puts the block back where it was, which joins the strips again.
        app.Drag(new Vector2(1000, 540), Motor);
        Assert.Equal(before.Item2 - 1, StripCount);
    }

    private static int StripCount => CanvasHandler.Instance.CurrentProgrammingCanvasView.GetSequences().Count();

    private static List<IBlock> Blocks => [.. SnapSystemFacade.RealSnapBlockWorld.GetAllSnapBlocks().OfType<IBlock>()];

    /// <summary>
    /// A block counts as running while something highlights it.
    /// </summary>
    private static List<string> Running => [.. Blocks.OfType<IInstructionBlock>().Where(block => block.HighlightedBy is not null).Select(block => block.Definition.TypeName)];

    private void ConnectAndPlay()
    {
        Assert.True(app.World.StepUntil(() => app.Hub.IsConnected));
        app.World.StepSeconds(1);
        Press("Play");
        Assert.True(app.World.StepUntil(() => Running.Contains("WaitForTrue")));
    }

    private void Press(string button) => app.World.Tap(button);
}
