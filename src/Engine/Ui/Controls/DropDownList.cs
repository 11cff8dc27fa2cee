using System.Numerics;
using Engine.Objects;

namespace Engine.Ui.Controls;

/// <summary>The open list of a <see cref="DropDown"/>, which makes it from its template whenever it opens.</summary>
public sealed class DropDownList : UiComponent
{
    /// <summary>Where the items go; a layout there puts them in order.</summary>
    [Authored]
    public RectTransform? Content { get; set; }

    /// <summary>Makes an object with a <see cref="DropDownItem"/>.</summary>
    [Authored]
    public Template? ItemTemplate { get; set; }

    internal void Fill(IReadOnlyList<string> options, int chosen, Action<int> choose)
    {
        if (ItemTemplate == null)
            throw new InvalidOperationException($"The list '{Object.Name}' can't show its options: set its ItemTemplate.");

        for (var i = 0; i < options.Count; i++)
        {
            var index = i;
            var made = World.Instantiate(ItemTemplate, Content.IsAlive() ? Content : Transform);
            var item = made.GetComponentInChildren<DropDownItem>()
                ?? throw new InvalidOperationException($"The template '{ItemTemplate.Name}' makes no {nameof(DropDownItem)}: add one to it.");
            item.Show(options[i], i == chosen);
            item.Clicked += () => choose(index);
        }
    }

    /// <summary>Hangs below the drop-down and as wide as it, or stands on it where there is more room. Content that is shorter than the template makes it shorter.</summary>
    internal void PlaceBeside(RectTransform dropDown)
    {
        var ground = (RectTransform)Transform.Parent!;
        Span<Vector3> corners = stackalloc Vector3[4];
        dropDown.GetWorldCorners(corners);
        var (low, high) = (ground.PointToLocal(corners[0]), ground.PointToLocal(corners[2]));

        var place = RectTransform;
        (place.AnchorMin, place.AnchorMax) = (Vector2.Zero, Vector2.Zero);
        place.Size = new Vector2(high.X - low.X, place.Height);
        World.Layout.Rebuild(place);
        if (Content.IsAlive())
            place.Height = MathF.Min(place.Height, Content.Height);

        var hangs = low.Y - ground.Rect.YMin >= MathF.Min(place.Height, ground.Rect.YMax - high.Y);
        place.Pivot = new Vector2(0, hangs ? 1 : 0);
        place.LocalPosition = hangs ? low : new Vector3(low.X, high.Y, low.Z);
    }
}
