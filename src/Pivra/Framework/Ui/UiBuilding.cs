using System.Numerics;
using Engine.Objects;
using Engine.Ui;

namespace Modules.Common.Ui;

/// <summary>Short forms for building interfaces in code.</summary>
public static class UiBuilding
{
    /// <summary>Makes a child that carries the component.</summary>
    public static T AddChild<T>(this Component parent, string name, Action<T>? setUp = null)
        where T : Component, new() => parent.World.CreateObject(name, parent.Transform).AddComponent(setUp);

    /// <summary>Fills the parent but for these insets.</summary>
    public static T Fill<T>(this T element, float left = 0, float bottom = 0, float right = 0, float top = 0)
        where T : UiComponent
    {
        var place = element.RectTransform;
        (place.AnchorMin, place.AnchorMax) = (Vector2.Zero, Vector2.One);
        (place.OffsetMin, place.OffsetMax) = (new Vector2(left, bottom), new Vector2(-right, -top));
        return element;
    }

    /// <summary>Lies along the parent's upper edge.</summary>
    public static T FillTop<T>(this T element, float height)
        where T : UiComponent
    {
        var place = element.RectTransform;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (Vector2.UnitY, Vector2.One, new Vector2(0.5f, 1));
        (place.AnchoredPosition, place.SizeDelta) = (Vector2.Zero, new Vector2(0, height));
        return element;
    }
}
