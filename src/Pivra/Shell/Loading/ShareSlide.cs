using System.Numerics;

namespace Halix;

/// <summary>Moves a stretched rectangle by shares of its own size, so that it leaves a screen of any size.</summary>
internal sealed class ShareSlide : VectorModifier
{
    protected override void Write(Vector2 value) => Rectangle!.AnchoredPosition = value * Rectangle.Size;
}
