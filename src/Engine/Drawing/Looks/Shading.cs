using SkiaSharp;

namespace Engine.Drawing.Looks;

/// <summary>A shader with the values that its material had at one moment; a new one is made when they change.</summary>
internal sealed class Shading
{
    private readonly ShaderLook look;
    private readonly Dictionary<string, LookValue> values = [];

    public Shading(ShaderLook look, in MaterialReader reader)
    {
        this.look = look;
        foreach (var name in look.Names)
            values[name] = reader[name];
    }

    /// <summary>Global values that it doesn't read may change without it.</summary>
    public bool StillHolds(in MaterialReader reader)
    {
        foreach (var (name, value) in values)
        {
            if (reader[name] != value)
                return false;
        }

        return true;
    }

    /// <param name="stretch">Gives a texture in the size of the picture.</param>
    public void Draw(SKCanvas canvas, SKImage picture, Func<Texture, SKImage> stretch) => look.Draw(canvas, picture, values, stretch);
}
