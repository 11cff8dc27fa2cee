/*
 * Checks the toolbar of an open project: which buttons the host's layout shows, what they do, and
 * when the whole bar is locked, moved or switched off. The constructor opens a project with the
 * block Start and asks for all buttons. Most tests then act through taps and compare two short
 * texts, the names of the usable buttons and the strips on the canvas.
 */
using Engine.Input;
using Engine.Ui.Controls;
using Programming;

namespace Coding.Tests.Chrome;

public sealed class ToolbarTests : ProjectTest
{
    public ToolbarTests()
    {
        Open("Start");
        Show(new Layout(true, true, true));
    }

    private static ZIBInterface Facade => ZIBInterface.Instance!;

    /// <summary>
    /// Lists names in the order of the hierarchy and leaves out buttons that cannot be pressed, so
    /// Undo and Redo appear only when there is a step for them.
    /// </summary>
    private string Usable => string.Join(' ', ToolbarButtonHandler.Instance!.Object.GetComponentsInChildren<Button>().Where(button => button.IsInteractable()).Select(button => button.Object.Name));

    private Engine.Ui.Canvas Toolbar => World.Find("ToolbarCanvas")!.GetComponent<Engine.Ui.Canvas>()!;

    [Theory]
    [InlineData(false, false, "")]
    [InlineData(true, false, "Duplicate")]
    [InlineData(false, true, "ZoomToFit")]
    public void It_has_the_buttons_that_the_host_wants_and_is_gone_without_any(bool duplication, bool zoomToFit, string shown)
    {
        Show(new Layout(duplication, false, zoomToFit));

        Assert.Equal(shown, Usable);
        // The ornaments go together with the last button and stay as long as any is shown.
        Assert.Equal(shown != "", ToolbarButtonHandler.Instance!.ToolbarOrnamentsLeft.ActiveSelf);
    }

    [Fact]
    public void Its_buttons_copy_undo_and_redo()
    {
        var light = World.FindComponent<DuplicationButton>()!.ButtonImage;
        Assert.Equal("Duplicate ZoomToFit", Usable);

        // A double click must not take back what its first half has done.
        World.Tap("Toolbar/Duplicate");
        World.Tap("Toolbar/Duplicate");
        // Any colour but white means that duplication is switched on; the copy made by the click
        // on the block switches it off again.
        Assert.NotEqual(Engine.Drawing.Color.White, light.Color);
        World.Click(Grip(BlockOf("Start")));
        World.StepSeconds(1);
        Assert.Equal(("Start | Start", "Duplicate Undo ZoomToFit"), (Strips, Usable));
        Assert.Equal(Engine.Drawing.Color.White, light.Color);

        World.Tap("Toolbar/Undo");
        World.StepSeconds(1);
        // Taking back the only step leaves nothing to undo, so Redo appears in the place of Undo.
        Assert.Equal(("Start", "Duplicate Redo ZoomToFit"), (Strips, Usable));

        World.Tap("Toolbar/Redo");
        Assert.Equal("Start | Start", Strips);
    }

    [Fact]
    public void It_is_locked_while_a_sound_is_recorded()
    {
        AudioRecorder.Instance!.OpenAudioRecorder(null, null, null, null);
        World.Step(2);
        // The buttons are still part of the layout, but none can be pressed until the recorder is
        // closed.
        Assert.Empty(Usable);

        World.Tap("Board/Close");
        World.Step(3);
        Assert.Equal("Duplicate ZoomToFit", Usable);
    }

    [Fact]
    public void It_comes_down_with_the_height_that_the_host_takes()
    {
        Facade.SetNormalizedHeight(0.75f);

        // Read without a step in between: the new height takes effect during the call.
        Assert.Equal(-205, TopPanel.Instance!.RectTransform.AnchoredPosition.Y);
    }

    [Fact]
    public void Canvases_go_off_after_a_close_but_not_when_another_project_follows_at_once()
    {
        Handler.ExitProject(null);
        // Opened directly after the exit, with no step of the world in this test between them.
        // After the plain close below, two steps are enough for the canvas to go off.
        Open("Start");
        Assert.True(Toolbar.Enabled);

        Close();
        World.Step(2);
        Assert.False(Toolbar.Enabled);
    }

    private void Show(Layout layout)
    {
        Facade.SetToolbarButtonLayout(layout);
        World.Step(2);
    }

    /// <summary>
    /// Three values of the same type in a fixed order: duplication, undo and redo, zoom. Swapped
    /// arguments would still compile.
    /// </summary>
    private sealed record Layout(bool ShowDuplicationButton, bool ShowUndoRedoButtons, bool ShowZoomToFitButton) : IToolbarButtonLayout;
}
