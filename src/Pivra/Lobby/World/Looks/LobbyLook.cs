using static Halix.LobbyVisualController;

namespace Halix;

/// <summary>What the values of the <see cref="LobbyVisualController"/> do to the colours of one kind of thing.</summary>
public sealed class LobbyLook : Look
{
    /// <summary>A material's own value: with 1 it stands in the limelight, and keeps its colours.</summary>
    public const string LitProperty = "_Lit";

    private readonly string saturation;
    private readonly string? tintColor;

    private LobbyLook(string saturation, string? tintColor)
    {
        (this.saturation, this.tintColor) = (saturation, tintColor);
        Takes(LitProperty, 0);
    }

    public static LobbyLook Scenery { get; } = new(SaturationProperty, LobbyTintProperty);

    public static LobbyLook Models { get; } = new(ModelSaturationProperty, ModelTintProperty);

    /// <summary>What is seen through the windows.</summary>
    public static LobbyLook Outside { get; } = new(SaturationProperty, tintColor: null);

    public override ColorRule Colors(in MaterialReader values, Color tint) => values[LitProperty].Number > 0
        ? ColorRule.Multiply(tint)
        : ColorRule.Saturate(values[saturation].Number).Then(ColorRule.Multiply(Light(values) * tint));

    /// <summary>Outside, a middle grey leaves the colours as they are.</summary>
    private Color Light(in MaterialReader values)
    {
        if (tintColor is not null)
            return Color.Lerp(Color.White, values[tintColor].Color, values[MultiplicationProperty].Number);

        var light = Color.Lerp(values[BackgroundTintDark].Color, values[BackgroundTintLight].Color, values[BackgroundTintNormalized].Number);
        return new Color(2 * light.R, 2 * light.G, 2 * light.B);
    }
}
