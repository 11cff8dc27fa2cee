using System.Collections;
using System.Numerics;

namespace BuildingInstructions.UI;

/// <summary>The picture that the child moves and zooms. It glides on when it is let go, and springs back into its container.</summary>
public partial class UIBuildingInstructionElement : UIElement
{
    /// <summary>In canvas units. What is nearer counts as there, so that a resting picture isn't drawn again and again.</summary>
    private const float Unseen = 0.05f;

    private Routine? _centerAt;

    /// <summary>The seconds that a double tap takes to bring it home.</summary>
    [Authored]
    public float ResetDuration { get; set; }

    /// <summary>How fast a glide dies down.</summary>
    [Authored]
    public float Friction { get; set; } = 10;

    [Authored]
    public bool StaysInContainer { get; set; } = true;

    [Authored]
    public float MinZoomValue { get; set; } = 0.75f;

    [Authored]
    public float MaxZoomValue { get; set; } = 2;

    /// <summary>By how much a second a scale beyond the limits returns.</summary>
    [Authored]
    public float ScaleBounce { get; set; }

    [Authored]
    public RectTransform? Container { get; set; }

    [Authored]
    public float LerpBackSpeed { get; set; } = 20;

    /// <summary>The container's inner margins, as shares of its width and height.</summary>
    [Authored]
    public Border Padding { get; set; } = new(Left: 0.1f, Top: 0.1f, Right: 0.15f, Bottom: 0.15f);

    /// <summary>The share of the picture's bounds that may lie beyond the margins.</summary>
    [Authored]
    public float BoundsOverShoot { get; set; }

    /// <summary>The way that it glides in a frame, in the world.</summary>
    protected Vector2 DragGlide { get; private set; }

    private Vector2 WorldPosition
    {
        get => Picture.Position.AsVector2();
        set => Picture.Position = new Vector3(value, Picture.Position.Z);
    }

    private Vector2 WorldPerUnit => Picture.Parent?.AccumulatedScale.AsVector2() ?? Vector2.One;

    /// <summary>A new page starts at rest.</summary>
    public override void SetPosition()
    {
        StopRoutine(_centerAt);
        DragGlide = Vector2.Zero;
        if (Element is not null)
            Picture.AnchoredPosition = Element.Position * Settings.ScaleFactor;
    }

    public virtual void ResetPositionAndSize()
    {
        SetPosition();
        SetSize();
    }

    /// <param name="delta">In the world.</param>
    public virtual void Move(Vector2 delta) => WorldPosition += delta;

    /// <param name="delta">In canvas units.</param>
    public virtual void MovePixel(Vector2 delta) => Picture.AnchoredPosition += delta;

    public virtual void Zoom(float delta) => PinchZoom(1 + delta);

    public void PinchZoom(float factor)
    {
        Picture.LocalScale = WithinLimits(Picture.LocalScale * factor);
        UpdateSize();
    }

    public void UpdateSize() => Picture.Size = Image.NaturalSize * ZoomValue;

    /// <summary>Sends the picture to the world's origin, on which its canvas is centred.</summary>
    public void CenterAt(Quaternion rotateTo, Vector3 scaleTo, float? animationDuration = null)
    {
        StopRoutine(_centerAt);
        DragGlide = Vector2.Zero;
        _centerAt = StartRoutine(DoCenterAt(rotateTo, scaleTo, animationDuration ?? ResetDuration));
    }

    public void ClampScale()
    {
        var gap = WithinLimits(Picture.LocalScale) - Picture.LocalScale;
        var step = ScaleBounce * World.Clock.Delta;
        Picture.LocalScale += gap.Length() <= step ? gap : Vector3.Normalize(gap) * step;
    }

    /// <summary>The middle of the picture, half as wide and high as it is at scale 1: so much of it stays in sight.</summary>
    public Rect GetImageWorldSpaceRect()
    {
        if (Element is null)
            return WorldRectOf(RectTransform);

        var size = Element.Size * ZoomValue * 0.5f * WorldPerUnit;
        return new Rect(WorldPosition - size / 2, size);
    }

    public void StayInContainer()
    {
        if (Container is null)
            return;

        var whole = WorldRectOf(Container);
        var room = Rect.FromMinMax(whole.PointAt(new Vector2(Padding.Left, Padding.Bottom)), whole.PointAt(new Vector2(1 - Padding.Right, 1 - Padding.Top)));
        var reach = GetImageWorldSpaceRect().Size * (0.5f - BoundsOverShoot);
        var (position, least, most) = (WorldPosition, room.Min + reach, room.Max - reach);

        // Of a picture that is too large for the room, the right and the lower edge are kept inside.
        var target = new Vector2(MathF.Min(MathF.Max(position.X, least.X), most.X), MathF.Max(MathF.Min(position.Y, most.Y), least.Y));
        if (IsUnseen(target - position))
            return;

        var pull = LerpBackSpeed * World.Clock.Delta;
        var kept = MathF.Max(0, 1 - 2 * pull);
        DragGlide *= new Vector2(target.X == position.X ? 1 : kept, target.Y == position.Y ? 1 : kept);
        WorldPosition = Vector2.Lerp(position, target, MathF.Min(pull, 1));
    }

    protected override void OnUpdate()
    {
        if (!IsDraggable)
            return;

        if (_firstPointerData is null)
        {
            Glide();
            ClampScale();
        }

        if (StaysInContainer)
            StayInContainer();
    }

    private static Rect WorldRectOf(RectTransform place) =>
        Rect.Around(place.PointToWorld(new Vector3(place.Rect.Min, 0)).AsVector2(), place.PointToWorld(new Vector3(place.Rect.Max, 0)).AsVector2());

    private bool IsUnseen(Vector2 way) => (way / WorldPerUnit).Length() < Unseen;

    private Vector3 WithinLimits(Vector3 scale) => Vector3.Clamp(scale, new Vector3(MinZoomValue), new Vector3(MaxZoomValue));

    private void Glide()
    {
        if (IsUnseen(DragGlide))
            return;

        WorldPosition += DragGlide;
        DragGlide *= MathF.Max(0, 1 - Friction * World.Clock.Delta);
    }

    private IEnumerator DoCenterAt(Quaternion rotateTo, Vector3 scaleTo, float duration)
    {
        var (scale, rotation, position) = (Transform.LocalScale, Transform.LocalRotation, WorldPosition);
        for (var time = World.Clock.Delta; time < duration; time += World.Clock.Delta)
        {
            var share = time / duration;
            share *= share * (3 - 2 * share);
            Put(Vector3.Lerp(scale, scaleTo, share), Quaternion.Lerp(rotation, rotateTo, share), position * (1 - share));
            yield return null;
        }

        Put(scaleTo, rotateTo, Vector2.Zero);
    }

    private void Put(Vector3 scale, Quaternion rotation, Vector2 position) => (Transform.LocalScale, Transform.LocalRotation, WorldPosition) = (scale, rotation, position);
}
