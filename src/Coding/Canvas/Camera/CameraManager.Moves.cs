using System.Collections;
using System.Numerics;
using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Moves that no finger makes.</summary>
public sealed partial class CameraManager
{
    private const float MoveTime = 0.7f;

    /// <summary>How far values hang below their blocks, in world units.</summary>
    private const float DepthOfValues = 0.7f;

    /// <summary>In pixels: nobody sees a shorter move, but the palette would be deaf for as long as it took.</summary>
    private const float LeastMove = 0.5f;

    /// <summary>In shares of the screen's height.</summary>
    private const float GapAbovePalette = 0.02f;

    /// <summary>In world units: of what shows less at the edge, a finger could hardly take hold.</summary>
    private const float LeastSeen = 0.4f;

    private Routine? animation;

    public bool IsAnimating => animation is { IsDone: false };

    /// <summary>Writing it moves the camera at once; at the end of the frame, when the blocks stand, it is brought within its limits.</summary>
    public Vector3 CameraWorldPosition
    {
        get => CurrentPosition;
        set
        {
            StopAnimation();
            StartRoutine(MoveAtOnce(value));
        }
    }

    /// <summary>Zooms at once. In place of a zoom out of range it takes the default one.</summary>
    public void ZoomTo(float value)
    {
        StopAnimation();
        CurrentZoom = targetZoom = value > MaxZoom || value < ActiveMinZoom ? DefaultZoom : value;
    }

    /// <summary>Brings a rectangle close, or else all blocks into view.</summary>
    public void ZoomToFit(RectTransform? target = null)
    {
        CalculateCanvasContentWorldBounds();
        var zoom = target is null ? ZoomThatFitsContent() : MinZoom;
        var center = target is null ? Flat(ContentWorldBounds.Center) : target.GetWorldSpaceRect().Center;

        // The palette hides the lower part of the view, so the middle of the rest lies higher.
        var height = ViewSizeAt(zoom).Y;
        center.Y -= height * PaletteHeightPct / 2;
        if (target is null && ZoomToFitHeadroom > 0)
        {
            // Where the widest view is too small for both, what the palette's tabs covered couldn't be touched.
            center.Y = MathF.Max(center.Y, ContentWorldBounds.Max.Y - (height * (0.5f - ZoomToFitHeadroom)));
            center.Y = MathF.Min(center.Y, ContentWorldBounds.Min.Y - DepthOfValues + (height * (0.5f - PaletteManager.Instance.HeightPctWithTabs)));
        }

        // Blocks may lie too far apart for the widest view, with none in the middle.
        if (target is null && !SeesBlocksFrom(center, zoom))
        {
            var nearest = View.GetBlockAreas().Select(area => area.Center).MinBy(block => Vector2.Distance(block, center));
            center = nearest - new Vector2(0, height * (PaletteHeightPct - ZoomToFitHeadroom) / 2);
        }

        AnimateCameraTo(new Vector3(center, CurrentPosition.Z), zoom, MoveTime);
    }

    /// <summary>Shows all blocks once they stand, if none of them is in view then. In a lesson no button would bring them back.</summary>
    public void FindLostBlocks() => StartRoutine(FindBlocksThatStand());

    /// <summary>Moves no more than it takes for a strip to be seen. Of one that is too large, the beginning is.</summary>
    public void Reveal(ISnapBlock strip)
    {
        StopAnimation();
        var margin = (1 - ZoomToFitBorderScale) / 2;
        var room = Rect.FromMinMax(
            new Vector2(margin, PaletteManager.Instance.HeightPctWithTabs + GapAbovePalette) * World.Screen.Size,
            new Vector2(1 - margin, 1 - MathF.Max(margin, ZoomToFitHeadroom)) * World.Screen.Size);

        var bounds = CalculateWorldBounds(strip);
        var (lowerLeft, upperRight) = (ProgrammingCamera.WorldToScreen(bounds.Min), ProgrammingCamera.WorldToScreen(bounds.Max));
        var size = Vector2.Min(Flat(upperRight - lowerLeft), room.Size);
        TryReveal(new Rect(lowerLeft.X, upperRight.Y - size.Y, size.X, size.Y), room);
    }

    /// <summary>Moves, and zooms out, no more than it takes for a piece of the canvas to be seen within a part of the screen.</summary>
    /// <param name="area">Where that piece is now, in pixels.</param>
    /// <returns>False while another move is under way: ask again.</returns>
    public bool TryReveal(Rect area, Rect room)
    {
        if (IsAnimating)
            return false;
        if (room.Contains(area.Min) && room.Contains(area.Max))
            return true;

        var zoom = ClampedZoom(CurrentZoom * MathF.Max(1, MathF.Max(area.Width / room.Width, area.Height / room.Height)));
        var reach = Vector2.Min(area.Size * (CurrentZoom / zoom), room.Size) / 2;
        var middle = World.Screen.Size / 2;
        var (from, to) = (area.Center - middle, Vector2.Clamp(area.Center, room.Min + reach, room.Max - reach) - middle);
        AnimateCameraTo(CurrentPosition + new Vector3((from - (to * zoom / CurrentZoom)) * PixelsToWorld, 0), zoom, MoveTime);
        return true;
    }

    /// <param name="time">In seconds.</param>
    public void AnimateCameraTo(Vector3 position, float zoom, float time)
    {
        StopAnimation();
        EnsureWorldBoundsUpdated(position - CurrentPosition);
        StartMove(position, zoom, time);
    }

    /// <summary>Lets the camera settle within its limits after a gesture. A move that is under way ends there anyway.</summary>
    public void AdjustCamera()
    {
        if (IsAnimating || !this.IsAlive())
            return;

        var zoom = ClampedZoom(CurrentZoom);
        var position = ClampedPosition(zoom);
        if (HasLostBlocks(position, zoom))
            ZoomToFit();
        else
            StartMove(position, zoom, MoveTime);
    }

    public void StopAnimation()
    {
        if (!IsAnimating)
            return;

        StopRoutine(animation);
        ClampZoom(setDirectly: false);
        ClampPosition(setDirectly: false);
    }

    private float ZoomThatFitsContent()
    {
        var content = Flat(ContentWorldBounds.Size);
        var room = ScreenSize * ZoomToFitBorderScale;
        var growth = MathF.Max(content.X / room.X, content.Y / room.Y);
        if (ZoomToFitHeadroom > 0)
            growth = MathF.Max(growth, (content.Y + DepthOfValues) / (ScreenSize.Y * (1 - ZoomToFitHeadroom - PaletteManager.Instance.HeightPctWithTabs)));
        return ClampedZoom(MathF.Max(MinZoom, growth * CurrentZoom));
    }

    private void StartMove(Vector3 position, float zoom, float time)
    {
        (targetPosition, targetZoom) = (position, zoom);
        if (Vector3.Distance(position, CurrentPosition) > LeastMove * PixelsToWorld || !zoom.Approximately(CurrentZoom))
            animation = StartRoutine(Move(position, zoom, time));
        else
            (CurrentPosition, CurrentZoom) = (position, zoom);
    }

    private IEnumerator Move(Vector3 position, float zoom, float time)
    {
        var (startTime, startPosition, startZoom) = (World.Clock.Time, CurrentPosition, CurrentZoom);
        var curve = AnimationHelper.Instance.EaseInOutCurve;
        while (World.Clock.Time < startTime + time)
        {
            Go(curve.At((float)(World.Clock.Time - startTime) / time));
            yield return null;
        }

        Go(1);
        (targetPosition, targetZoom) = (CurrentPosition, CurrentZoom);
        if (zoom != startZoom)
            EnsureWorldBoundsUpdated(Vector3.Zero);
        KeepBlocksInSight();

        void Go(float share)
        {
            // A zoom that stays in place doesn't take the canvas from the pointer that pans it.
            if (position != startPosition)
                CurrentPosition = Vector3.Lerp(startPosition, position, share);
            CurrentZoom = float.Lerp(startZoom, zoom, share);
        }
    }

    private IEnumerator FindBlocksThatStand()
    {
        yield return Pause.EndOfFrame;

        if (!SeesBlocksFrom(Flat(CurrentPosition), CurrentZoom))
            ZoomToFit();
    }

    /// <summary>Not while somebody is busy with the canvas: then it settles in the end.</summary>
    private void KeepBlocksInSight()
    {
        if (InteractionLifespan.CurrentInteraction is null && HasLostBlocks(CurrentPosition, CurrentZoom))
            ZoomToFit();
    }

    /// <summary>Where no button shows all blocks, the camera never rests out of their sight.</summary>
    private bool HasLostBlocks(Vector3 position, float zoom) =>
        ToolbarButtonHandler.Instance is { ZoomToFitButton.ActiveSelf: false } && !SeesBlocksFrom(Flat(position), zoom);

    /// <summary>Whether any would be in view; none are missed on an empty canvas.</summary>
    private bool SeesBlocksFrom(Vector2 position, float zoom)
    {
        var view = ViewSizeAt(zoom);
        var (least, lowest, highest) = (new Vector2(LeastSeen), view.Y * PaletteHeightPct, view.Y * ZoomToFitHeadroom);
        var sight = Rect.FromMinMax(position - (view / 2) + least + new Vector2(0, lowest), position + (view / 2) - least - new Vector2(0, highest));
        var blocks = View.GetBlockAreas().ToList();
        return blocks.Count == 0 || blocks.Exists(sight.Overlaps);
    }

    private IEnumerator MoveAtOnce(Vector3 position)
    {
        CurrentPosition = targetPosition = position;
        yield return Pause.EndOfFrame;

        EnsureWorldBoundsUpdated(Vector3.Zero);
        ClampPosition(setDirectly: true);
    }
}
