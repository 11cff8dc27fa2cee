using System.Numerics;
using Modules.SnapSystem;
using Tutorial;

namespace Halix;

/// <summary>The hand that carries a block's picture from one place to another, again and again. Its pivot is its fingertip.</summary>
public sealed class TutorialMoveHand : UiComponent
{
    /// <summary>Told in every frame how far it still has to go, in the panel's units.</summary>
    public Action<float>? onDistanceToBlockChanged;

    private HandMove? move;
    private RectTransform? picture;
    private float _customPositioningProgress;
    private bool _isAnimatingPosition;

    /// <summary>Fades it in forwards.</summary>
    [Authored]
    public UIModifier ColorModifier { get; set; } = null!;

    /// <summary>From 0 to exactly 1.</summary>
    [Authored]
    public Curve Curve { get; set; } = Easing.InOut;

    /// <summary>Seconds a move.</summary>
    [Authored]
    public float Duration { get; set; } = 2;

    /// <summary>Holds the block's picture, below the finger.</summary>
    [Authored]
    public RectTransform BlockOnFinger { get; set; } = null!;

    public bool IsVisible => move is not null;

    /// <summary>What it shows; none while it is hidden.</summary>
    public HandMove? Move => move;

    /// <summary>Whether the finger is down and on its way.</summary>
    public bool IsCarrying => _isAnimatingPosition;

    private RectTransform Panel => (RectTransform)Transform.Parent!;

    public void Show(HandMove newMove)
    {
        Object.SetActive(true);
        if (newMove.BlockType != picture?.Object.Name)
            FetchPicture(newMove.BlockType);
        move = newMove;
        ColorModifier.onComplete = OnFaded;
        StartCycle();
    }

    public void Hide()
    {
        (move, _isAnimatingPosition) = (null, false);
        ColorModifier.onComplete = null;
        ColorModifier.Reset(isReverse: false);
        onDistanceToBlockChanged?.Invoke(float.MaxValue);
    }

    protected override void OnLateUpdate()
    {
        if (move is null)
            return;

        if (_isAnimatingPosition)
            _customPositioningProgress = MathF.Min(1, _customPositioningProgress + (World.Clock.Delta / Duration));
        Place(move);
        if (!_isAnimatingPosition || _customPositioningProgress < 1)
            return;

        _isAnimatingPosition = false;
        ColorModifier.Go(reverse: true, isImmediate: false);
    }

    private void StartCycle()
    {
        (_customPositioningProgress, _isAnimatingPosition) = (0, false);
        Place(move!);
        ColorModifier.Reset(isReverse: false);
        ColorModifier.Go(reverse: false, isImmediate: false);
    }

    private void OnFaded(UIModifier fade)
    {
        if (fade.IsReverse)
            StartCycle();
        else
            _isAnimatingPosition = true;
    }

    private void Place(HandMove way)
    {
        var share = Curve.At(_customPositioningProgress);
        var to = TutorialHandUtility.GetBlockScreenSpacePosition(Panel, way.To.ScreenPoint);
        RectTransform.AnchoredPosition = Vector2.Lerp(TutorialHandUtility.GetBlockScreenSpacePosition(Panel, way.From.ScreenPoint), to, share);
        onDistanceToBlockChanged?.Invoke(Vector2.Distance(RectTransform.AnchoredPosition, to));

        BlockOnFinger.Scaled(float.Lerp(way.From.Scale, way.To.Scale, share) * Panel.Width / World.Screen.Width);
        if (picture is null || way.Grip is not { } grip)
            return;

        // The picture is the palette's, and may be narrower than the block: it ends with its left edge where the block's will be.
        var atSnap = new Vector2((picture.Width - TutorialHandUtility.BlockPaletteViewPadding) / 2, -DimensionConsts.UnitSize.Y) - grip;
        picture.AnchoredPosition = way.IsFromPalette ? atSnap * share : atSnap;
    }

    private void FetchPicture(string blockType)
    {
        World.Destroy(picture?.Object);
        picture = null;
        ZIBHub.Instance.GenerateHelpIconGraphics(blockType, made =>
        {
            if (!this.IsAlive() || picture is not null || move?.BlockType != blockType)
            {
                made.World.Destroy(made);
                return;
            }

            picture = (RectTransform)made.Transform;
            picture.SetParent(BlockOnFinger, keepWorldPlacement: false);
            picture.Named(blockType).Scaled(1).AnchoredPosition3D = Vector3.Zero;
        });
    }
}
