using System.Numerics;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>Decides how large a unit is on the canvas beside it. Of several scalers the first enabled one counts.</summary>
[Needs(typeof(Canvas))]
public sealed class CanvasScaler : UiComponent
{
    private ScaleMode mode;
    private float factor = 1;
    private Vector2 referenceResolution = new(800, 600);
    private float match;
    private float referencePixelsPerUnit = 100;

    [Authored]
    public ScaleMode Mode
    {
        get => mode;
        set => Set(ref mode, value);
    }

    /// <summary>Pixels to the canvas unit in <see cref="ScaleMode.ConstantFactor"/>.</summary>
    [Authored]
    public float Factor
    {
        get => factor;
        set => Set(ref factor, value);
    }

    [Authored]
    public Vector2 ReferenceResolution
    {
        get => referenceResolution;
        set => Set(ref referenceResolution, value);
    }

    /// <summary>0 keeps the reference's width, 1 its height, values between them weigh both.</summary>
    [Authored]
    public float Match
    {
        get => match;
        set => Set(ref match, value);
    }

    /// <summary>How many of a sprite's pixels per unit make one canvas unit to the pixel.</summary>
    [Authored]
    public float ReferencePixelsPerUnit
    {
        get => referencePixelsPerUnit;
        set => Set(ref referencePixelsPerUnit, value);
    }

    internal float FactorFor(Vector2 pixels)
    {
        if (mode == ScaleMode.ConstantFactor)
            return factor;

        var ratio = pixels / referenceResolution;
        return MathF.Pow(ratio.X, 1 - match) * MathF.Pow(ratio.Y, match);
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        World.PlacementStamp++;
        World.LayoutStamp++;
    }
}
