using System.Numerics;
using Engine.Input;
using Engine.Platform;
using Engine.Ui;
using Halix;
using Pivra.Tests.Shell;
using Programming;

namespace Pivra.Tests.Lobby;

public sealed class DragDownPanelTests : ShellTest
{
    private readonly DragDownPanel panel;

    /// <summary>Its handle starts in the middle of the screen, and has 200 pixels to go.</summary>
    public DragDownPanelTests()
        : base(AppResources.Load())
    {
        panel = OnCanvas(canvas => canvas.AddChild<DragDownPanel>("Blind", made =>
        {
            made.Handle = Square<DragDownButton>(made);
            made.ContentRect = made.Handle.RectTransform;
            made.CanvasGroup = made.Transform.AddChild<CanvasGroup>("Shade");
            (made.UseRelativePositioning, made.DownPosition, made.DropOffValue) = (true, new Vector2(0, -0.25f), 30);
        }));
        panel.onStateChanged += state => Heard.Add($"{state}");
        World.Step();
    }

    [Theory]
    [InlineData(99, -1, DragDownPanel.EState.Up)]
    [InlineData(100, -1, DragDownPanel.EState.Down)]
    [InlineData(50, -5, DragDownPanel.EState.Down)]
    [InlineData(150, 5, DragDownPanel.EState.Up)]
    public void Let_go_it_snaps_to_the_nearer_end_unless_it_was_flicked(float pulled, float lastSteps, DragDownPanel.EState end)
    {
        World.PressMouse(Middle);
        for (var stepsLeft = 10; stepsLeft >= 0; stepsLeft--)
            World.MoveMouse(Middle - new Vector2(0, pulled + stepsLeft * lastSteps));
        Assert.Equal(pulled / 200, panel.CanvasGroup!.Alpha, 0.001f);

        World.ReleaseMouse(Middle - new Vector2(0, pulled));
        var isOpen = end == DragDownPanel.EState.Down;
        World.StepSeconds((isOpen ? 200 - pulled : pulled) / 200 + 0.02);

        Assert.Equal(["Dragging", "Animating", $"{end}"], Heard);
        Assert.Equal((isOpen ? -200 : 0, isOpen), (panel.ContentRect.AnchoredPosition.Y, panel.CanvasGroup.BlocksHits));
    }

    [Fact]
    public void A_tap_moves_it_unless_it_is_moving_and_an_immediate_hide_ends_within_the_call()
    {
        World.Click(Middle);
        World.Click(Middle);
        World.StepSeconds(1);
        Assert.Equal(["Animating", "Down"], Heard);

        panel.onAnimationFinished += () => Heard.Add("finished");
        panel.Hide(immediately: true);
        Assert.Equal(["Animating", "Up", "finished"], Heard[2..]);
        Assert.Equal(0, panel.CanvasGroup!.Alpha);
    }

    [Fact]
    public void It_stays_open_all_the_way_when_the_window_grows()
    {
        panel.Show(immediately: true);
        World.Step();
        World.Screen = new Screen(1280, 1000, 160);
        World.Step();

        Assert.Equal(-250, panel.ContentRect.AnchoredPosition.Y);
    }

    [Fact]
    public void A_drag_locks_the_code_canvas_only_for_itself()
    {
        World.StartBridge();

        World.PressMouse(Middle);
        World.MoveMouse(Middle - new Vector2(0, 50));
        ZIBHub.CanvasInteractionController.LockCanvas(lockZoom: true, lockPan: false);
        Assert.True(CameraManager.Instance.LockPan);

        World.ReleaseMouse(Middle - new Vector2(0, 50));
        Assert.Equal((true, false), (CameraManager.Instance.LockZoom, CameraManager.Instance.LockPan));
    }
}
