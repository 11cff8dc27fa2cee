using System.Numerics;
using Engine.Geometry;
using Engine.Ui;
using Programming;

namespace Coding.Tests.Canvases;

public sealed class CameraManagerTests : CanvasTest
{
    [Fact]
    public void A_zoom_step_is_bounded_and_gets_harder_beyond_the_limits()
    {
        Camera.ZoomBy(1);
        Assert.Equal(4 + 0.98f, Camera.CurrentZoom, 1e-5);

        for (var i = 0; i < 12; i++)
            Camera.ZoomBy(1);
        var beyond = Camera.CurrentZoom;
        Camera.ZoomBy(1);
        Assert.InRange(beyond, 10.1f, 14);
        Assert.InRange(Camera.CurrentZoom - beyond, 0.001f, 0.5f);

        Camera.AdjustCamera();
        World.StepSeconds(0.75);
        Assert.Equal(10, Camera.CurrentZoom);

        for (var i = 0; i < 100; i++)
            Camera.ZoomBy(-1);
        Assert.InRange(Camera.CurrentZoom, 0.5f, 4);
    }

    [Fact]
    public void Locked_gestures_change_nothing()
    {
        (Camera.LockZoom, Camera.LockPan) = (true, true);

        Camera.ZoomBy(1);
        Camera.ZoomBy(Vector2.Zero, Vector2.One, Vector2.Zero, Middle);
        Camera.PanBy(Middle);

        Assert.Equal((4, Vector3.Zero, 0), (Camera.CurrentZoom, Camera.CurrentPosition, Camera.TargetZoomOffset));
    }

    [Theory]
    [InlineData(10, 10)]
    [InlineData(10.1, 4)]
    [InlineData(3.9, 4)]
    public void An_impossible_zoom_becomes_the_default(float wanted, float zoom)
    {
        Camera.ZoomBy(1);
        Camera.ZoomTo(wanted);

        Assert.Equal((zoom, 0), (Camera.CurrentZoom, Camera.TargetZoomOffset));
    }

    [Fact]
    public void One_can_pan_a_view_and_three_quarters_away_from_the_blocks()
    {
        AddBlock(20, 0);
        AddBlock(50, 10);
        var changes = 0;
        Camera.OnCameraChanged += (_, _) => changes++;

        Camera.EnsureWorldBoundsUpdated(Vector3.Zero);

        Assert.Equal((0, 4), (changes, Camera.CurrentZoom));
        var area = Background;
        Assert.Equal(new Vector2(-16, -0.5f - 14), area.Min, Near);
        Assert.Equal(new Vector2(50.5f + 22.4f, 10.5f + 14), area.Max, Near);
    }

    [Fact]
    public void The_ground_fills_a_window_that_has_become_wider()
    {
        Camera.ZoomTo(10);
        World.Screen = World.Screen with { Width = 4000 };
        World.Step(2);

        Assert.Equal((-70, 70), (Background.Min.X, Background.Max.X));
    }

    [Fact]
    public void A_window_that_becomes_narrow_in_mid_move_shows_no_less_at_the_sides_and_the_same_when_it_is_wide_again()
    {
        Camera.AnimateCameraTo(Vector3.Zero, 9, 0.7f);
        World.StepSeconds(0.3);
        World.Screen = World.Screen with { Width = 600 };
        World.StepSeconds(0.75);
        Assert.Equal(new Vector2(-12, -16), PointUnder(Vector2.Zero), Near);

        World.Screen = World.Screen with { Width = 1280 };
        World.Step();
        Assert.Equal(new Vector2(-14.4f, -9), PointUnder(Vector2.Zero), Near);
    }

    [Fact]
    public void A_pan_beyond_the_area_gets_harder_and_springs_back()
    {
        var right = Background.Max.X - (Camera.ScreenSize.X / 2);
        Camera.PanBy(new Vector2((right / Camera.PixelsToWorld) + 300, 0));
        var beyond = Camera.CurrentPosition.X;
        Camera.PanBy(new Vector2(300, 0));
        Assert.InRange(Camera.CurrentPosition.X - beyond, 0.1f, 2);

        Camera.AdjustCamera();
        World.StepSeconds(0.75);
        Assert.Equal(right, Camera.CurrentPosition.X, 1e-3);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_pan_loses_the_blocks_only_where_a_button_brings_them_back(bool hasButton, bool isInView)
    {
        AddBlock(0, 0);
        ToolbarButtonHandler.Instance!.ZoomToFitButton.SetActive(hasButton);

        Camera.PanBy(new Vector2(1000, 0));
        Camera.AdjustCamera();
        World.StepSeconds(0.75);

        Assert.Equal(isInView, Pixel(0, 0).X is > 0 and < 1280);
    }

    /// <summary>Strips lie that far apart when a block was held at the edge of the screen.</summary>
    [Fact]
    public void A_view_between_two_strips_shows_none_and_goes_back()
    {
        AddBlock(0, 0);
        AddBlock(24, 0);
        ToolbarButtonHandler.Instance!.ZoomToFitButton.SetActive(false);

        Camera.PanBy(new Vector2(12 / Camera.PixelsToWorld, 0));
        Camera.AdjustCamera();
        World.StepSeconds(0.75);

        Assert.InRange(Pixel(0, 0).X, 1, 1279);
    }

    [Theory]
    [InlineData("a closer look")]
    [InlineData("a narrower window")]
    public void Without_that_button_some_block_always_stays_in_view(string change)
    {
        AddBlock(5.5f, 0);
        ToolbarButtonHandler.Instance!.ZoomToFitButton.SetActive(false);

        if (change == "a closer look")
            Camera.AnimateCameraTo(new Vector3(-6, 0, 0), 4, 0.7f);
        else
            World.Screen = World.Screen with { Width = 900 };
        World.StepSeconds(1.5);

        Assert.InRange(Pixel(5.5f, 0).X, 1, World.Screen.Width - 1);
    }

    [Fact]
    public void A_window_that_changes_in_mid_move_does_not_turn_the_camera_back()
    {
        AddBlock(0, 0);
        AddBlock(60, 0);
        ToolbarButtonHandler.Instance!.ZoomToFitButton.SetActive(false);

        Camera.AnimateCameraTo(new Vector3(60, 0, 0), 4, 0.7f);
        World.StepSeconds(0.35);
        World.Screen = World.Screen with { Width = 1000 };
        World.StepSeconds(1.5);

        Assert.Equal(60, Camera.CurrentPosition.X);
    }

    [Fact]
    public void Of_blocks_too_far_apart_for_the_widest_view_one_is_shown()
    {
        AddBlock(0, 0);
        AddBlock(70, 0);

        Camera.ZoomToFit();
        World.StepSeconds(0.75);

        Assert.Contains(new[] { 0, 70 }, x => Pixel(x, 0).X is > 0 and < 1280);
    }

    [Fact]
    public void All_blocks_come_into_view()
    {
        AddBlock(20, 0);
        AddBlock(32, 3);

        Camera.ZoomToFit();
        Assert.True(Camera.IsAnimating);
        World.StepSeconds(0.75);

        var paletteShare = PaletteManager.Instance.PaletteHeightPct;
        Assert.Equal(new Vector3(26, 1.5f - (paletteShare * Camera.CurrentZoom), 0), Camera.CurrentPosition, (a, b) => Vector3.Distance(a, b) < 1e-3);
        Assert.Equal(13 / 0.8f / 1.6f / 2, Camera.CurrentZoom, 1e-3);

        Camera.ZoomToFit((RectTransform)AddBlock(40, 5).View!.ContentView!.RectTransform);
        World.StepSeconds(0.75);
        Assert.Equal((4, 40, 5 - (paletteShare * 4)), (Camera.CurrentZoom, Camera.CurrentPosition.X, Camera.CurrentPosition.Y));
    }

    /// <summary>Values hang below their blocks.</summary>
    [Fact]
    public void Blocks_that_are_too_many_for_the_room_stay_clear_of_the_palette()
    {
        AddBlock(0, 0);
        AddBlock(0, 10);
        Camera.ZoomToFitHeadroom = 0.42f;

        Camera.ZoomToFit();
        World.StepSeconds(0.75);
        Assert.True(Pixel(0, -1.2f).Y >= World.Screen.Height * PaletteManager.Instance.HeightPctWithTabs - 1);
    }

    [Fact]
    public void A_move_that_is_cut_off_leaves_no_resistance()
    {
        AddBlock(20, 0);
        Camera.ZoomToFit();
        World.StepSeconds(0.3);

        Camera.StopAnimation();
        var before = Camera.CurrentPosition.X;
        Camera.PanBy(new Vector2(100, 0));

        Assert.Equal(100 * Camera.PixelsToWorld, Camera.CurrentPosition.X - before, 1e-3);
    }

    /// <summary>The palette is deaf while the camera moves.</summary>
    [Fact]
    public void A_move_too_short_to_be_seen_is_over_at_once()
    {
        var place = Camera.CurrentPosition + new Vector3(0.4f * Camera.PixelsToWorld, 0, 0);

        Camera.AnimateCameraTo(place, Camera.CurrentZoom, 0.7f);

        Assert.Equal((false, place), (Camera.IsAnimating, Camera.CurrentPosition));
    }

    private Rect Background
    {
        get
        {
            var corners = new Vector3[4];
            ((RectTransform)World.FindWithTag("ZIBBackground")!.Transform).GetWorldCorners(corners);
            return Rect.FromMinMax(new Vector2(corners[0].X, corners[0].Y), new Vector2(corners[2].X, corners[2].Y));
        }
    }

    private static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 1e-3;
}
