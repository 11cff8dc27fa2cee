using System.Numerics;
using Engine.Cameras;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>The cameras and canvases of a world that are on, in the order in which they are drawn.</summary>
public sealed class ViewList
{
    private readonly World world;
    private readonly List<Camera> cameras = [];
    private readonly List<Canvas> canvases = [];
    private readonly List<Canvas> seen = [];
    private readonly Comparison<Camera> byOrder;
    private readonly Comparison<Canvas> backToFront;
    private Camera? viewer;

    internal ViewList(World world)
    {
        this.world = world;
        byOrder = (one, other) => Compare(one.Order, other.Order, one, other);
        backToFront = CompareCanvases;
    }

    /// <summary>Lowest first; later ones draw over earlier ones.</summary>
    public IReadOnlyList<Camera> Cameras
    {
        get
        {
            world.Hooks.NumberTree();
            cameras.Sort(byOrder);
            return cameras;
        }
    }

    /// <summary>Appends all graphics under a point of the screen that take hits, topmost first.</summary>
    public void FindHits(Vector2 screenPoint, List<Hit> hits)
    {
        FindHits(null, screenPoint, hits);
        for (var i = Cameras.Count - 1; i >= 0; i--)
        {
            if (cameras[i].PixelRect.Contains(screenPoint))
                FindHits(cameras[i], screenPoint, hits);
        }
    }

    internal void Add(Camera camera) => cameras.Add(camera);

    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void Add(Canvas canvas) => canvases.Add(canvas);

    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    internal Camera? FirstCameraFor(int layer) => cameras.Find(camera => camera.Shows(layer));

    internal void TellRescaled()
    {
        for (var i = canvases.Count - 1; i >= 0; i--)
            canvases[i].TellRescaled();
    }

    /// <summary>The root canvases that a camera draws, or those over the screen when there is none, back to front.</summary>
    internal List<Canvas> SeenBy(Camera? camera)
    {
        seen.Clear();
        foreach (var canvas in canvases)
        {
            if (canvas.IsRoot && canvas.IsSeenBy(camera))
                seen.Add(canvas);
        }

        viewer = camera;
        world.Hooks.NumberTree();
        seen.Sort(backToFront);
        return seen;
    }

    private static int Compare(int order, int otherOrder, Component one, Component other) =>
        order != otherOrder ? order.CompareTo(otherOrder) : one.Object.WalkIndex.CompareTo(other.Object.WalkIndex);

    private void FindHits(Camera? camera, Vector2 screenPoint, List<Hit> hits)
    {
        var search = new HitSearch(screenPoint, camera, hits);
        var back = SeenBy(camera);
        for (var i = back.Count - 1; i >= 0; i--)
        {
            if (back[i].EventCamera == camera)
                search.Search(back[i].Transform);
        }
    }

    private int CompareCanvases(Canvas one, Canvas other)
    {
        if (one.SortingLayer != other.SortingLayer)
            return one.SortingLayer.CompareTo(other.SortingLayer);
        if (one.Order != other.Order || viewer == null)
            return Compare(one.Order, other.Order, one, other);

        var distance = viewer.DepthOf(other.Transform.Position).CompareTo(viewer.DepthOf(one.Transform.Position));
        return distance != 0 ? distance : Compare(0, 0, one, other);
    }
}
