using System.Numerics;
using Engine.Objects;

namespace Engine.Drawing.Looks;

/// <summary>A look with values of its own. All that use a material share them; copy it for values that are not shared.</summary>
public sealed class Material(Look look) : Destroyable
{
    private readonly LookValues own = new();
    private (int Own, int Global, Color Tint)? rememberedFor;
    private ColorRule remembered;
    private Shading? shading;

    public Material(Material original)
        : this(original.Look)
    {
        own = new LookValues(original.own);
        Name = original.Name;
    }

    public Look Look { get; } = look;

    public string Name { get; set; } = "";

    /// <summary>Rises with every change of its values.</summary>
    public int Version => own.Version;

    public LookValue this[string name]
    {
        get => own.TryGet(name, out var value) || Look.TryGetStartValue(name, out value) ? value : default;
        set => own[name] = value with { Tiling = TilingOf(name) };
    }

    /// <summary>How the texture of this name lies on what is drawn. It stays when the texture is exchanged.</summary>
    public Tiling TilingOf(string name) => own.TryGet(name, out var value) ? value.Tiling : Tiling.Once;

    public void SetTextureScale(string name, Vector2 scale) => own[name] = this[name] with { Tiling = TilingOf(name) with { Scale = scale } };

    public void SetTextureOffset(string name, Vector2 offset) => own[name] = this[name] with { Tiling = TilingOf(name) with { Offset = offset } };

    /// <summary>Whether its look takes such a value, or it was given one.</summary>
    public bool Has(string name) => own.TryGet(name, out _) || Look.TryGetStartValue(name, out _);

    internal bool TryGetOwn(string name, out LookValue value) => own.TryGet(name, out value);

    internal ColorRule Colors(LookValues globals, Color tint)
    {
        var state = (own.Version, globals.Version, tint);
        if (rememberedFor == state)
            return remembered;

        rememberedFor = state;
        return remembered = Look.Colors(new MaterialReader(this, globals), tint);
    }

    /// <summary>The same one again while no value changes; null when the look is only a rule for colours.</summary>
    internal Shading? Shading(LookValues globals)
    {
        if (Look is not ShaderLook look)
            return null;

        var values = new MaterialReader(this, globals);
        if (shading?.StillHolds(values) != true)
            shading = new Shading(look, values);
        return shading;
    }
}
