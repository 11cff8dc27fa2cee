/*
 * Keeps the cameras, canvases and hit boxes that are registered through Add and Remove, and
 * answers what is drawn in which order and what a screen point or a ray meets. SeenBy picks and
 * sorts the canvases for one camera, and FindHits walks that result backwards, so that what is
 * drawn last is hit first. Cast compares boxes and pictures by distance instead. The lists for
 * results are reused between calls, so a returned list holds only until the next call that fills
 * it.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>The cameras and canvases of a world that are on, in the order in which they are drawn.</summary>
public sealed class ViewList
{
    private readonly World world;
    private readonly List<Camera> cameras = [];
    private readonly List<Canvas> canvases = [];
    private readonly List<HitBox> boxes = [];
    private readonly List<Canvas> seen = [];
    private readonly List<Hit> pictures = [];
    private readonly Comparison<Camera> byOrder;
    private readonly Comparison<Canvas> backToFront;
    /// <summary>
    /// Set by SeenBy just before it sorts, as a comparison has no other way to learn the camera.
    /// </summary>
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
        // Sorts in place on each read, so a changed Order counts at once; the list handed out is
        // the live one.
        get
        {
            cameras.Sort(byOrder);
            return cameras;
        }
    }

    /// <summary>The first of those that carry <see cref="Camera.MainTag"/>.</summary>
    public Camera? MainCamera => Cameras.FirstOrDefault(camera => camera.Object.Tag == Camera.MainTag);

    /// <summary>Appends all graphics under a point of the screen that take hits, topmost first.</summary>
    public void FindHits(Vector2 screenPoint, List<Hit> hits)
    {
        // Canvases over the screen are drawn without a camera and lie on top, so their hits come
        // first.
        FindHits(null, screenPoint, hits);
        // Reading Cameras here sorts the list that the loop then indexes directly, from the last
        // drawn to the first.
        for (var i = Cameras.Count - 1; i >= 0; i--)
        {
            if (!cameras[i].IsCovered && cameras[i].PixelRect.Contains(screenPoint))
                FindHits(cameras[i], screenPoint, hits);
        }
    }

    /// <summary>The nearest box, or picture that stands in the world, that a ray meets.</summary>
    public RayHit? Cast(Ray ray, float reach = float.PositiveInfinity)
    {
        RayHit? nearest = null;
        foreach (var box in boxes)
        {
            // A box exactly at the reach still counts, and of two at the same distance the later
            // one wins.
            if (box.TryHit(ray, out var distance) && distance <= (nearest?.Distance ?? reach))
                nearest = new RayHit(box.Object, distance);
        }

        pictures.Clear();
        foreach (var canvas in canvases)
        {
            if (canvas is { Root.Mode: CanvasMode.World, HasOwnTurn: true })
                new HitSearch(ray, null, pictures).Search(canvas.Transform);
        }

        foreach (var picture in pictures)
        {
            // Strictly nearer, unlike for boxes: at equal distance a box keeps its place before a
            // picture.
            if (picture.Distance < (nearest?.Distance ?? reach))
                nearest = new RayHit(picture.Object, picture.Distance);
        }

        return nearest;
    }

    internal void Add(HitBox box) => boxes.Add(box);

    internal void Remove(HitBox box) => boxes.Remove(box);

    internal void Add(Camera camera)
    {
        cameras.Add(camera);
        world.DrawingStamp++;
    }

    internal void Remove(Camera camera)
    {
        cameras.Remove(camera);
        world.DrawingStamp++;
    }

    internal void Add(Canvas canvas) => canvases.Add(canvas);

    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    internal Camera? FirstCameraFor(int layer)
    {
        foreach (var camera in cameras)
        {
            if (camera.Shows(layer))
                return camera;
        }

        return null;
    }

    /// <summary>The canvases that a camera draws, or those over the screen when there is none, back to front.</summary>
    internal List<Canvas> SeenBy(Camera? camera)
    {
        seen.Clear();
        foreach (var canvas in canvases)
        {
            if (canvas.HasOwnTurn && canvas.Root.IsSeenBy(camera))
                seen.Add(canvas);
        }

        // Must be set before the sort, since CompareCanvases reads it.
        viewer = camera;
        seen.Sort(backToFront);
        return seen;
    }

    /// <summary>
    /// Equal orders fall back to the place in the object tree, which settles ties without relying
    /// on the sort, as List.Sort is not stable.
    /// </summary>
    private static int Compare(int order, int otherOrder, Component one, Component other) =>
        order != otherOrder ? order.CompareTo(otherOrder) : TreeOrder.Compare(one.Object, other.Object);

    private void FindHits(Camera? camera, Vector2 screenPoint, List<Hit> hits)
    {
        // This is the shared list that SeenBy fills, so nothing within the loop may call SeenBy
        // again.
        var back = SeenBy(camera);
        for (var i = back.Count - 1; i >= 0; i--)
        {
            // A canvas found without a camera may still name one for events, and the ray is then
            // cast through that; whether it takes hits is asked with the camera of the search.
            var through = camera ?? back[i].EventCamera;
            if (back[i].Root.TakesHitsThrough(camera))
                new HitSearch(Camera.RayAt(screenPoint, through), through, hits).Search(back[i].Transform);
        }
    }

    /// <summary>
    /// Sorting layer decides first, then order, then depth, then the tree. Depth counts only when a
    /// camera looks on.
    /// </summary>
    private int CompareCanvases(Canvas one, Canvas other)
    {
        if (one.SortingLayer != other.SortingLayer)
            return one.SortingLayer.CompareTo(other.SortingLayer);
        if (one.Order != other.Order || viewer == null)
            return Compare(one.Order, other.Order, one, other);

        // The operands are swapped so that the greater depth sorts first: with one at 10 and other
        // at 5, 5 compared to 10 is negative, and one is drawn before other.
        var distance = viewer.DepthOf(other.Transform.Position).CompareTo(viewer.DepthOf(one.Transform.Position));
        return distance != 0 ? distance : Compare(0, 0, one, other);
    }
}
