/*
 * Keeps the pictures and signs of one page by their keys, and frees its textures when
 * InstructionPages drops the page.
 */
using Kivo.Logger;

namespace Halix;

/// <summary>A page with its pictures, ready to be shown.</summary>
public sealed class BuildingInstructionsViewContent(Dictionary<string, BuildingInstructionsViewElement> viewElements, int pageNumber)
{
    private static readonly ILog Logger = LogManager.GetLogger<BuildingInstructionsViewContent>();

    public int PageNumber => pageNumber;

    /// <summary>
    /// Signs have no illustration; OfType leaves out their nulls.
    /// </summary>
    public IEnumerable<Texture> Textures => viewElements.Values.Select(element => element.illustration?.Texture).OfType<Texture>();

    public bool HasElement(string key) => viewElements.ContainsKey(key);

    /// <summary>
    /// For a missing key it logs an error and returns the default struct, whose illustration and
    /// element are both null. Ask HasElement first where a place may be empty.
    /// </summary>
    public BuildingInstructionsViewElement Get(string key)
    {
        if (!viewElements.TryGetValue(key, out var element))
            Logger.Error($"Element for key {key} dosen't exist.");
        return element;
    }

    /// <param name="kept">Pictures that other pages still show.</param>
    public void Unload(IEnumerable<Texture> kept)
    {
        // Except also removes duplicates, so a texture used in two places of the page is unloaded
        // once.
        foreach (var texture in Textures.Except(kept))
            texture.Unload();
    }
}
