using System.Numerics;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>Decides how large a unit is on the canvas beside it. Of several scalers the first enabled one counts.</summary>
[Needs(typeof(Canvas))]
public sealed class CanvasScaler : UiComponent
{
    [Authored]
    public ScaleMode Mode
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Pixels to the canvas unit in <see cref="ScaleMode.ConstantFactor"/>.</summary>
    [Authored]
    public float Factor
    {
        get;
        set => Set(ref field, value);
    } = 1;

    [Authored]
    public Vector2 ReferenceResolution
    {
        get;
        set => Set(ref field, value);
    } = new(800, 600);

    /// <summary>In <see cref="ScaleMode.ReferenceResolution"/>, 0 keeps the reference's width, 1 its height, values between them weigh both.</summary>
    [Authored]
    public float Match
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>How many of a sprite's pixels per unit make one canvas unit to the pixel.</summary>
    [Authored]
    public float ReferencePixelsPerUnit
    {
        get;
        set => Set(ref field, value);
    } = 100;

    public override void MarkChanged()
    {
        World.PlacementStamp++;
        World.LayoutStamp++;
    }

    internal float FactorFor(Vector2 pixels)
    {
        if (Mode == ScaleMode.ConstantFactor)
            return Factor;

        var ratio = pixels / ReferenceResolution;
        if (Mode == ScaleMode.WholeReference)
            return MathF.Min(ratio.X, ratio.Y);
        return MathF.Pow(ratio.X, 1 - Match) * MathF.Pow(ratio.Y, Match);
    }
}
