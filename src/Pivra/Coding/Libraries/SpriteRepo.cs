using Engine.Drawing;
using Pivra;

namespace Programming;

/// <summary>The pictures of the coding component by name.</summary>
public abstract class SpriteRepo
{
    private static readonly ClassWide<SpriteRepo?> Registered = new();

    public static SpriteRepo? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    /// <summary>Stands in for whatever is missing.</summary>
    public abstract Sprite? UnknownSprite { get; }

    /// <summary>The pictures at the low and the high end of the flavour's slider, if it has any.</summary>
    public abstract IReadOnlyList<Sprite>? GetIconsForFlavour(ValueFlavour? flavour);
}
