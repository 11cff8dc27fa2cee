using Engine.Drawing.Looks;

namespace Engine.Drawing;

/// <summary>The textures and materials that the last frame showed, to notice when one of them changes afterwards.</summary>
internal sealed class DrawnResources(LookValues globals)
{
    private readonly HashSet<Texture> textures = [];
    private readonly HashSet<Material> materials = [];
    private long drawnVersion;

    public bool HaveChanged => CurrentVersion() != drawnVersion;

    public void Clear()
    {
        textures.Clear();
        materials.Clear();
    }

    public void Add(Texture texture) => textures.Add(texture);

    public void Add(Material material) => materials.Add(material);

    public void Remember() => drawnVersion = CurrentVersion();

    /// <summary>Versions only rise, so that their sum changes with any of them.</summary>
    private long CurrentVersion()
    {
        var sum = (long)globals.Version;
        foreach (var texture in textures)
            sum += texture.Version;
        foreach (var material in materials)
            sum += material.Version;
        return sum;
    }
}
