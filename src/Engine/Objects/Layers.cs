/*
 * Keeps a name for each layer number from 0 to 31 and turns names into bit masks by searching the
 * array.
 */
namespace Engine.Objects;

/// <summary>The 32 layers that cameras and ray casts choose by, named by the app.</summary>
public sealed class Layers
{
    public const int Count = 32;

    private readonly string[] names = new string[Count];

    public Layers()
    {
        Array.Fill(names, "");
        names[0] = "Default";
    }

    public string this[int number]
    {
        get => names[number];
        set => names[number] = value;
    }

    public int NumberOf(string name)
    {
        // When two layers share a name, the lower number is found.
        var number = Array.IndexOf(names, name);
        return number >= 0 ? number : throw new ArgumentException($"There is no layer '{name}'. Name it first with Layers[number].");
    }

    /// <summary>
    /// Layers 0 and 3 give 1 | 8 = 9; no names give 0, and an unknown name throws.
    /// </summary>
    public uint MaskOf(params ReadOnlySpan<string> layerNames)
    {
        var mask = 0u;
        foreach (var name in layerNames)
            mask |= 1u << NumberOf(name);
        return mask;
    }
}
