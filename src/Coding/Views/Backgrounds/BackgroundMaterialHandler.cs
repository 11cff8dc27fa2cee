using Pivra;
using ColorSet = Programming.BlockCategoryColorLibrary.ColorSet;

namespace Programming;

/// <summary>Paints an image in the four tones of a colour set. Images of the same picture and set share one material.</summary>
public sealed class BackgroundMaterialHandler : UiComponent
{
    private const float SaturatedLight = 0.8f;

    private static readonly Material PlainSpriteMaterial = new(new BlockLook());
    private static readonly ClassWide<Dictionary<(string Texture, string ColorSet), Material>> MaterialRepository = new(() => []);

    private ColorSet colorSet;
    private bool isSaturated;

    /// <summary>All others are copies of it.</summary>
    [Authored]
    public Material ColorSetSpriteMaterial { get; set; } = PlainSpriteMaterial;

    /// <summary>This image's own, for when it is greyed out.</summary>
    public Material SaturatedMaterial => field ??= new Material(GetNormalMaterial());

    private Image Image => field ??= Object.GetComponentInChildren<Image>(withInactive: true)
        ?? throw new InvalidOperationException($"'{Object.Name}' has no image to paint: put one on it or below it.");

    public static void SetMaterialColorSet(Material material, ColorSet colorSet)
    {
        material["_TopColor"] = colorSet.TopColor;
        material["_BottomColor"] = colorSet.BottomColor;
        material["_HighlightColor"] = colorSet.HighlightColor;
        material["_ShadowColor"] = colorSet.ShadowColor;
    }

    /// <summary>One that is greyed out stays so.</summary>
    public void UpdateMaterial(ColorSet newColorSet)
    {
        colorSet = newColorSet;
        SetMaterialAndColor(colorSet, isSaturated ? SaturatedMaterial : GetNormalMaterial());
    }

    /// <param name="saturationLevel">Below 1 the image is greyed out, at 0 without any colour.</param>
    public void SetSaturationLevel(float saturationLevel)
    {
        if (saturationLevel < 1)
        {
            if (!isSaturated)
                SetMaterialAndColor(colorSet, SaturatedMaterial);
            isSaturated = true;
            SaturatedMaterial["_Saturate"] = saturationLevel;
            SaturatedMaterial["_Light"] = SaturatedLight;
        }
        else if (isSaturated)
        {
            SetMaterialAndColor(colorSet, GetNormalMaterial());
            isSaturated = false;
        }
    }

    private Material GetNormalMaterial()
    {
        var key = (Texture: Image.ShownSprite?.Texture.Name ?? "", ColorSet: colorSet.Name);
        if (!MaterialRepository.Value.TryGetValue(key, out var material))
            MaterialRepository.Value.Add(key, material = new Material(ColorSetSpriteMaterial) { Name = key.Texture + "_" + key.ColorSet });
        return material;
    }

    private void SetMaterialAndColor(ColorSet newColorSet, Material material)
    {
        Image.Material = material;
        Image.Color = Color.Black;
        SetMaterialColorSet(material, newColorSet);
    }
}
