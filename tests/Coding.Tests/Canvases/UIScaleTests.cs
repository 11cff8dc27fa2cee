/*
 * Checks that canvases are scaled by the physical height of the screen, and that a wheel turn
 * moves a smooth scroll view gradually. The constructor subscribes before it creates the scaled
 * canvas and then empties the list, so that the tests count only the rescalings they cause
 * themselves. Screen changes are picked up while the world steps, which is why steps come between
 * a change and its check.
 */
using System.Numerics;
using Engine.Input;
using Engine.Platform;
using Engine.Ui;
using Engine.Ui.Controls;
using Programming;

namespace Coding.Tests.Canvases;

public sealed class UIScaleTests : CanvasTest
{
    private readonly List<Vector2> told = [];
    private readonly CanvasScaler scaler;

    public UIScaleTests()
    {
        UIScaleController.OnRescaled += told.Add;
        scaler = World.CreateObject("Panel").AddComponent<CanvasScaler>();
        scaler.Object.AddComponent<UIScaler>();
        World.Step();
        told.Clear();
    }

    [Theory]
    [InlineData(469, 100, 100 / 96f, 0.75)]
    [InlineData(470, 100, 100 / 72f, 1)]
    [InlineData(600, 0, 144 / 96f, 0.75)]
    public void A_canvas_is_as_large_for_the_hand_on_every_screen(int height, float dpi, float pixelsPerUnit, float scaleFactor)
    {
        World.Screen = new Screen(900, height, dpi);
        World.Step(2);

        // 469 pixels at 100 dpi are 4.69 inches, below the threshold of 4.7, which gives 100 / 96
        // and a factor of 72 / 96 = 0.75; one pixel more reaches it and gives 100 / 72 and 1. A
        // dpi of 0 is taken as 144, where 600 pixels are only 4.17 inches.
        Assert.Equal((pixelsPerUnit, scaleFactor, 25), (scaler.Factor, UIScaleController.ScaleFactor, scaler.ReferencePixelsPerUnit));
        Assert.Equal([new Vector2(900, height)], told);
    }

    [Fact]
    public void It_is_rescaled_only_when_the_screen_or_the_threshold_changes()
    {
        World.Screen = new Screen(29, 800, 100);
        UIScaleController.HeightThreshold = 4.7f;
        World.Step(2);
        // A screen just 29 pixels wide is passed over, and setting the threshold to the value it
        // already has is no change.
        Assert.Empty(told);

        World.Screen = new Screen(1280, 800, 160);
        UIScaleController.HeightThreshold = 5.5f;
        World.Step(2);
        // 800 / 160 = 5 inches are below the new threshold of 5.5. Screen and threshold changed
        // together, yet listeners are told once.
        Assert.Equal((160 / 96f, 1), (scaler.Factor, told.Count));

        World.Screen = new Screen(1280, 800, 96);
        World.Step(2);
        // The size in pixels is the same as before; the dpi alone makes it 8.3 inches and causes
        // the second rescaling.
        Assert.Equal((96 / 72f, 2), (scaler.Factor, told.Count));
    }

    [Fact]
    public void The_wheel_pushes_a_smooth_scroll_view()
    {
        var canvas = World.CreateObject("List").AddComponent<Engine.Ui.Canvas>();
        var view = canvas.Transform.AddChild<Image>("View").Object.AddComponent<SmoothScrollRect>(made => made.IsHorizontal = false);
        view.Content = view.Transform.AddChild<Image>("Content").RectTransform;
        view.Content.SizeDelta = new Vector2(100, 5000);
        view.Movement = ScrollMovement.Free;
        World.Step();

        World.MoveMouse(Middle);
        World.Input.Push(InputRecord.WheelTurned(new Vector2(-2, 1)));
        World.Step();
        // Holds the way covered in the first step, which must be small; most of the movement
        // follows during the next second.
        var start = view.Content.AnchoredPosition.Y;
        World.StepSeconds(1);

        Assert.InRange(start, -20, -2);
        Assert.InRange(view.Content.AnchoredPosition.Y, -400, -100);
    }
}
