namespace Cardboard;

/// <summary>The colours of the workshop. Those of <see cref="Surfaces"/> stand in their pictures, in content/kit.</summary>
public static class Paints
{
    public static readonly Color Ink = Color.FromHex("#4a3524");

    /// <summary>For hints and what matters less, on paper only.</summary>
    public static readonly Color FaintInk = Color.FromHex("#7d6852");

    public static readonly Color Paper = Color.FromHex("#fdf7ea");
    public static readonly Color Board = Color.FromHex("#dfc094");
    public static readonly Color Cut = Color.FromHex("#b8925f");
    public static readonly Color Table = Color.FromHex("#c8a878");

    /// <summary>What lies behind a dialog is dimmed with this.</summary>
    public static readonly Color Shade = Color.FromHex("#2c1708").WithAlpha(0.55f);

    /// <summary>The ordinary thing to do.</summary>
    public static readonly Color Blue = Color.FromHex("#3f72a8");

    /// <summary>Yes, go, done.</summary>
    public static readonly Color Green = Color.FromHex("#358044");

    /// <summary>Stop, delete, wrong.</summary>
    public static readonly Color Red = Color.FromHex("#c2473a");

    /// <summary>Look here; the chosen one.</summary>
    public static readonly Color Yellow = Color.FromHex("#f2bd45");

    /// <summary>Under way, not ready yet.</summary>
    public static readonly Color Orange = Color.FromHex("#f09a4a");

    /// <summary>Sounds and friends.</summary>
    public static readonly Color Purple = Color.FromHex("#85559f");

    /// <summary>No, close, leave it.</summary>
    public static readonly Color Grey = Color.FromHex("#7d6c5b");

    /// <summary>What can't be used now.</summary>
    public static readonly Color Pale = Color.FromHex("#c9ad84");

    /// <summary>White or ink, whichever is read better on a ground.</summary>
    public static Color Over(Color ground) => Contrast(ground, Color.White) >= Contrast(ground, Ink) ? Color.White : Ink;

    /// <summary>From 1 for equal brightness to 21 for black and white.</summary>
    public static float Contrast(Color one, Color other)
    {
        var (first, second) = (Brightness(one) + 0.05f, Brightness(other) + 0.05f);
        return MathF.Max(first, second) / MathF.Min(first, second);
    }

    private static float Brightness(Color color) => 0.2126f * Light(color.R) + 0.7152f * Light(color.G) + 0.0722f * Light(color.B);

    private static float Light(float channel) => channel <= 0.04045f ? channel / 12.92f : MathF.Pow((channel + 0.055f) / 1.055f, 2.4f);
}
