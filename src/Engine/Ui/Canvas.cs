using System.Numerics;
using Engine.Cameras;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>
/// The ground on which graphics are drawn. One that lies below another is part of that one. Over a screen or before
/// a camera it places itself, at the moment of asking; in the world it stands where its rectangle is put.
/// </summary>
public sealed class Canvas : UiComponent
{
    private CanvasMode mode;
    private Camera? camera;
    private float planeDistance = 100;

    /// <summary>Changing it leaves the canvas where it stands. Only one in the world can be placed and sized by hand.</summary>
    [Authored]
    public CanvasMode Mode
    {
        get => mode;
        set
        {
            if (IsCreated)
                PlaceItself();
            Set(ref mode, value);
        }
    }

    /// <summary>Through which it is drawn and hit, unless it lies over the screen.</summary>
    [Authored]
    public Camera? Camera
    {
        get => camera;
        set => Set(ref camera, value);
    }

    /// <summary>How far before its camera it lies in <see cref="CanvasMode.Camera"/>.</summary>
    [Authored]
    public float PlaneDistance
    {
        get => planeDistance;
        set => Set(ref planeDistance, value);
    }

    /// <summary>In <see cref="CanvasMode.Camera"/>, whether it is ordered among the canvases over the screen. Its camera may then be off.</summary>
    [Authored]
    public bool IsAmongOverlays
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Canvases of a higher layer lie on top, and within a layer those of a higher <see cref="Order"/>.</summary>
    [Authored]
    public int SortingLayer
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public int Order
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>
    /// Below another canvas, whether its own layer and order count. It still lies in that one's space, but groups and masks
    /// above it don't reach it.
    /// </summary>
    [Authored]
    public bool SortsItself
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether pointers can hit what is on it.</summary>
    [Authored]
    public bool TakesHits
    {
        get;
        set => Set(ref field, value);
    } = true;

    public bool IsRoot => Nearest(Transform.Parent) == null;

    /// <summary>The canvas that has no other above it.</summary>
    public Canvas Root => Nearest(Transform.Parent)?.Root ?? this;

    /// <summary>The camera that sees it; none when it lies over the screen.</summary>
    public Camera? EventCamera
    {
        get
        {
            var root = Root;
            if (root.mode == CanvasMode.Overlay)
                return null;
            if (root.camera.IsAlive())
                return root.camera;
            return root.mode == CanvasMode.World ? World.Views.FirstCameraFor(root.Object.Layer) : null;
        }
    }

    /// <summary>The part of the screen that it covers, in pixels.</summary>
    public Rect PixelRect => EventCamera?.PixelRect ?? new Rect(Vector2.Zero, World.Screen.Size);

    /// <summary>Pixels to the canvas unit.</summary>
    public float ScaleFactor => Root is { mode: not CanvasMode.World } root ? root.Scaler?.FactorFor(PixelRect.Size) ?? 1 : 1;

    public float ReferencePixelsPerUnit => Root.Scaler?.ReferencePixelsPerUnit ?? 100;

    /// <summary>Whether it is drawn and hit in a turn of its own, not as a part of another.</summary>
    internal bool HasOwnTurn => SortsItself || IsRoot;

    private CanvasScaler? Scaler
    {
        get
        {
            foreach (var component in Object.AllComponents)
            {
                if (component is CanvasScaler { Enabled: true, IsCondemned: false } scaler)
                    return scaler;
            }

            return null;
        }
    }

    public override void MarkChanged()
    {
        base.MarkChanged();
        World.PlacementStamp++;
        World.LayoutStamp++;
    }

    protected internal override void OnEnabled() => World.Views.Add(this);

    protected internal override void OnDisabled() => World.Views.Remove(this);

    /// <summary>The one at a place, or else the next above it.</summary>
    internal static Canvas? Nearest(Transform? place)
    {
        for (; place != null; place = place.Parent)
        {
            if (place is RectTransform { Canvas: { } found })
                return found;
        }

        return null;
    }

    internal bool IsSeenBy(Camera? viewer) => mode switch
    {
        CanvasMode.World => viewer != null,
        CanvasMode.Camera when camera.IsAlive() && !IsAmongOverlays => viewer == camera,
        _ => viewer == null,
    };

    /// <summary>One in the world shows in every camera that looks there, but answers only to its own if it has one.</summary>
    internal bool TakesHitsThrough(Camera? viewer) => mode != CanvasMode.World || !camera.IsAlive() || viewer == camera;

    /// <summary>Brings its rectangle to where the screen or the camera want it now.</summary>
    internal void PlaceItself()
    {
        if (mode == CanvasMode.World || !IsRoot)
            return;

        var area = PixelRect;
        var factor = ScaleFactor;
        var place = RectTransform;
        place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0.5f);
        place.SizeDelta = area.Size / factor;

        if (EventCamera is { } view)
        {
            place.Position = view.ScreenToWorld(new Vector3(area.Center, planeDistance));
            place.Rotation = view.Transform.Rotation;
            place.LocalScale = new Vector3(factor * view.WorldPerPixelAt(planeDistance));
        }
        else
        {
            place.Position = new Vector3(area.Center, 0);
            place.Rotation = Quaternion.Identity;
            place.LocalScale = new Vector3(factor);
        }
    }
}
