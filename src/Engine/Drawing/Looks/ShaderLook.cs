using System.Text.RegularExpressions;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing.Looks;

/// <summary>
/// Works out every pixel by a program in Skia's shading language. The program finds the picture as "uniform shader
/// picture" and its size in pixels as "uniform float2 size". Its other uniforms are the values that materials take:
/// numbers, vectors, colours, and textures, each laid over the picture as its <see cref="Tiling"/> says. It is slow:
/// what is large and changes every frame takes a <see cref="TiledLook"/> or a look that is a <see cref="ColorRule"/>.
/// </summary>
public sealed partial class ShaderLook : Look
{
    private readonly SKRuntimeEffect program;
    private readonly Dictionary<string, int> numbers = [];

    public ShaderLook(string code)
    {
        program = SKRuntimeEffect.CreateShader(code, out var errors);
        if (program == null)
            throw new ArgumentException($"The shader can't be read: {errors}", nameof(code));

        foreach (Match uniform in Uniform().Matches(code))
        {
            var name = uniform.Groups["name"].Value;
            if (name is "picture" or "size")
                continue;

            Takes(name, default(LookValue));
            if (uniform.Groups["type"].Value != "shader")
                numbers.Add(name, uniform.Groups["count"].Value is [var digit] ? digit - '0' : 1);
        }
    }

    public override ColorRule Colors(in MaterialReader values, Color tint) => ColorRule.Multiply(tint);

    internal void Draw(SKCanvas canvas, SKImage picture, Dictionary<string, LookValue> values, Func<Texture, SKImage> stretch)
    {
        using var uniforms = new SKRuntimeEffectUniforms(program);
        using var children = new SKRuntimeEffectChildren(program);
        if (uniforms.Contains("size"))
            uniforms["size"] = new SKSize(picture.Width, picture.Height);
        foreach (var (name, count) in numbers)
        {
            var vector = values[name].Vector;
            ReadOnlySpan<float> all = [vector.X, vector.Y, vector.Z, vector.W];
            uniforms[name] = count == 1 ? (SKRuntimeEffectUniform)vector.X : all[..count];
        }

        var shaders = new List<SKShader>();
        foreach (var name in children.Names)
        {
            shaders.Add(name == "picture" ? picture.ToShader() : Lay(values[name], picture, stretch));
            children[name] = shaders[^1];
        }

        using (var shader = program.ToShader(uniforms, children))
        using (var paint = new SKPaint { Shader = shader })
            canvas.DrawPaint(paint);
        shaders.ForEach(shader => shader.Dispose());
    }

    private static SKShader Lay(LookValue value, SKImage over, Func<Texture, SKImage> stretch)
    {
        var texture = value.Texture;
        if (!texture.IsAlive())
            return SKShader.CreateColor(SKColors.Transparent);

        var (scale, offset) = value.Tiling;

        // Skia counts from the top, and wants the way from the texture to the picture.
        var toTexture = SKMatrix.CreateScaleTranslation(scale.X, scale.Y, offset.X * over.Width, (1 - scale.Y - offset.Y) * over.Height);
        return stretch(texture).ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear), toTexture.Invert());
    }

    [GeneratedRegex(@"uniform\s+(?<type>shader|(?:half|float)(?<count>[234])?)\s+(?<name>\w+)\s*;")]
    private static partial Regex Uniform();
}
