using System.Numerics;

namespace Halix;

/// <summary>Animates an x and a y.</summary>
public abstract class VectorModifier : CurveModifier<Vector2>
{
    protected RectTransform? Rectangle => Transform as RectTransform;

    protected override Vector2 ValueAt(float time) => From + (To - From) * Curve.At(time);
}

/// <summary>Animates how much larger a rectangle is than the distance between its anchors.</summary>
public sealed class UISizeModifier : VectorModifier
{
    protected override void Write(Vector2 value) => Rectangle?.SizeDelta = value;
}

public sealed class UITranslateModifier : VectorModifier
{
    /// <summary>An axis that isn't used stays wherever others put it.</summary>
    [Authored]
    public bool UseXPosition { get; set; } = true;

    [Authored]
    public bool UseYPosition { get; set; } = true;

    /// <summary>Whether its ends are places in the world rather than anchored positions.</summary>
    [Authored]
    public bool UseWorldPosition { get; set; }

    /// <summary>Whether every play draws a new x to go to, between <see cref="RandomXMin"/> and <see cref="RandomXMax"/>.</summary>
    [Authored]
    public bool UseRandomRange { get; set; }

    [Authored]
    public float RandomXMin { get; set; }

    [Authored]
    public float RandomXMax { get; set; }

    public override void Go(bool reverse, bool isImmediate)
    {
        base.Go(reverse, isImmediate);
        DrawNewEnd();
    }

    public override void Go(float newDelay, bool reverse, bool isImmediate)
    {
        base.Go(newDelay, reverse, isImmediate);
        DrawNewEnd();
    }

    public void SetPositions(Vector2 from, Vector2 to) => (From, To) = (from, to);

    public Vector2 GetPosition(Vector2 current, Vector2 target) => new(UseXPosition ? target.X : current.X, UseYPosition ? target.Y : current.Y);

    public void SetPosition(Vector2 position)
    {
        if (UseWorldPosition)
            Rectangle?.Position = new Vector3(position, Transform.Parent?.Position.Z ?? 0);
        else
            Rectangle?.AnchoredPosition = position;
    }

    protected override void Write(Vector2 value)
    {
        if (Rectangle is { } place)
            SetPosition(GetPosition(UseWorldPosition ? place.Position.AsVector2() : place.AnchoredPosition, value));
    }

    private void DrawNewEnd()
    {
        if (UseRandomRange)
            To = To with { X = float.Lerp(RandomXMin, RandomXMax, World.Random.NextSingle()) };
    }
}
