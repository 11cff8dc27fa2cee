using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>A model's thought bubble: its puffs come one after the other, and the last one shows a picture.</summary>
public sealed class ThoughtAnimation : Component
{
    [Authored]
    public ModelType GetModelType { get; set; }

    /// <summary>Pinned to the upper left of the window.</summary>
    [Authored]
    public Image BubbleImage { get; set; } = null!;

    /// <summary>The window through which the picture is seen.</summary>
    [Authored]
    public RectTransform MaskRectTransform { get; set; } = null!;

    [Authored]
    public UIScaleModifier[] ScaleModifiers { get; set; } = [];

    /// <summary>Seconds from one puff to the next.</summary>
    [Authored]
    public float AnimationDelay { get; set; } = 0.3f;

    /// <summary>Pictures come in any resolution, so it is made just large enough to fill the window.</summary>
    /// <param name="offset">Which part of the picture the window shows: from 0 at its upper left to 1 at its lower right.</param>
    public void Setup(Sprite sprite, Vector2 offset)
    {
        BubbleImage.Sprite = sprite;
        var (window, pixels) = (MaskRectTransform.Rect.Size, sprite.Part.Size);
        var size = pixels * MathF.Max(window.X / pixels.X, window.Y / pixels.Y);
        BubbleImage.RectTransform.SizeDelta = size;
        BubbleImage.RectTransform.AnchoredPosition = new Vector2(-offset.X, offset.Y) * (size - window);
    }

    public IEnumerator Display()
    {
        foreach (var puff in ScaleModifiers)
        {
            puff.Reset(isReverse: false);
            puff.Transform.LocalScale = Vector3.Zero;
        }

        Object.SetActive(true);
        yield return PlayInTurn(ScaleModifiers, reverse: false);
    }

    public IEnumerator Hide()
    {
        yield return PlayInTurn(Enumerable.Reverse(ScaleModifiers), reverse: true);
        Object.SetActive(false);
    }

    private IEnumerator PlayInTurn(IEnumerable<UIScaleModifier> puffs, bool reverse)
    {
        foreach (var puff in puffs)
        {
            puff.Go(reverse, isImmediate: false);
            yield return Pause.Seconds(AnimationDelay);
        }
    }
}
