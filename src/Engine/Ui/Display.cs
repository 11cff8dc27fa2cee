using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Drawing.Looks;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Ui;

/// <summary>Draws a world: what its cameras see, lowest first, and over it the canvases that lie over the screen.</summary>
public sealed class Display : IDisposable
{
    private readonly World world;
    private readonly Renderer renderer = new();
    private readonly Action<Painter> drawAll;
    private (long Placement, long Drawing) drawnAt = (-1, -1);

    internal Display(World world)
    {
        this.world = world;
        drawAll = DrawAll;
    }

    /// <summary>Values for all materials that lack their own.</summary>
    public LookValues Globals => renderer.Globals;

    /// <summary>The culture that labels are read in. It picks among the system's fonts for Chinese, Japanese and Korean.</summary>
    public string Language { get; set; } = "";

    /// <summary>Whether the next frame would look different from the last one.</summary>
    public bool IsOutdated => drawnAt != (world.PlacementStamp, world.DrawingStamp) || renderer.IsOutdated;

    /// <inheritdoc cref="Renderer.Changed"/>
    internal List<SKRectI> Changed => renderer.Changed;

    /// <summary>Draws in the place of all cameras and canvases, in pixels of the screen.</summary>
    internal Action<Painter>? Cover
    {
        get;
        set
        {
            field = value;
            world.DrawingStamp++;
        }
    }

    private Color Background => world.Views.Cameras is [{ FillsScreen: true, ClearColor: { } color }, ..] ? color : Color.Black;

    /// <summary>Draws the next of a row of frames, as large as the screen.</summary>
    /// <inheritdoc cref="Renderer.DrawLive" path="/param"/>
    public void Draw(PixelBuffer frame, bool isLost = false)
    {
        renderer.DrawLive(frame, Background, drawAll, isLost);
        drawnAt = (world.PlacementStamp, world.DrawingStamp);
    }

    /// <summary>A picture of all that the screen shows now. It belongs to the caller.</summary>
    public PixelTexture Capture()
    {
        var picture = new PixelTexture(world.Screen.Width, world.Screen.Height, "Screen");
        renderer.DrawStill(picture, Background, drawAll);
        return picture;
    }

    /// <summary>A picture of what a camera sees at a size of your choice, even if the camera is off. It belongs to the caller.</summary>
    public PixelTexture Capture(Camera camera, int width, int height)
    {
        var picture = new PixelTexture(width, height, camera.Object.Name);
        camera.TargetSize = new Vector2(width, height);
        try
        {
            renderer.DrawStill(picture, camera.ClearColor ?? Color.Clear, painter => DrawSeenBy(camera, painter));
        }
        finally
        {
            camera.TargetSize = null;
        }

        return picture;
    }

    internal void DropUnused() => renderer.DropUnused();

    public void Dispose() => renderer.Dispose();

    private void DrawAll(Painter painter)
    {
        if (Cover is not null)
        {
            painter.View = Matrix4x4.Identity;
            Cover(painter);
            return;
        }

        var cameras = world.Views.Cameras;
        for (var i = 0; i < cameras.Count; i++)
            Draw(cameras[i], painter, isCleared: i == 0 && cameras[i].FillsScreen);

        DrawSeenBy(null, painter);
    }

    private void Draw(Camera camera, Painter painter, bool isCleared)
    {
        painter.View = Matrix4x4.Identity;
        if (camera.IsCovered)
            painter.PushCover();
        else
            painter.PushClip(camera.PixelRect);
        if (!isCleared && camera.ClearColor is { } color)
            painter.DrawRect(camera.PixelRect, color);
        DrawSeenBy(camera, painter);
        painter.PopClip();
    }

    private void DrawSeenBy(Camera? camera, Painter painter)
    {
        foreach (var canvas in world.Views.SeenBy(camera))
        {
            var viewer = camera ?? canvas.EventCamera;
            if (viewer is not null && canvas.Root.Mode == CanvasMode.World)
                painter.ViewWorld(viewer.ScreenMatrix);
            else
                painter.View = viewer?.ScreenMatrix ?? Matrix4x4.Identity;
            new CanvasDrawing(painter, viewer).Draw(canvas.Transform, 1);
        }
    }
}
