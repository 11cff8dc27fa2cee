using System.Numerics;

namespace Halix;

/// <summary>Unseen, it takes the tap that ends the typing of a name. A tap into the name's field passes, and places the caret.</summary>
public sealed class KeyboardBlocker : Graphic
{
    public RectTransform? Field { get; set; }

    protected override void Draw(Painter painter, float opacity)
    {
    }

    protected override bool Covers(Vector2 local) =>
        base.Covers(local) && !(Field.IsAlive() && Holds(Field, RectTransform.PointToWorld(new Vector3(local, 0))));

    private static bool Holds(RectTransform field, Vector3 point)
    {
        var local = field.PointToLocal(point);
        return field.Rect.Contains(new Vector2(local.X, local.Y));
    }
}
