using Cardboard;
using Engine.Objects;
using Engine.Ui;
using Tovmark.Localization;

namespace Tool.Screens;

/// <summary>What is wrong with a screen, as far as it can be told without looking.</summary>
internal static class Flaws
{
    private const float Leeway = 2;
    private const float CrampedShare = 0.85f;

    public static IEnumerable<string> Of(World world) =>
    [
        .. world.Log.Errors.Select(error => $"Logged: {error.Text}"),
        .. Localization.MissedKeys.Select(key => $"The key \"{key}\" has no text."),
        .. world.FindComponents<Label>().Where(Overflows).Select(label => $"\"{label.Text}\" doesn't fit '{label.Object.Path}'."),
        .. world.FindComponents<Sinking>().Where(IsTooSmall).Select(control => $"'{control.Object.Path}' is too small to tap: {control.RectTransform.Size}."),
    ];

    /// <summary>No flaws, since a long name may do that, but where to look whether a language needs more room.</summary>
    public static IEnumerable<string> CrampedTexts(World world) =>
        from label in world.FindComponents<Label>()
        where label is { Enabled: true, Text.Length: > 0 } && label.Lines.FontSize < CrampedShare * label.Style.Size
        select $"\"{label.Text}\" shrinks from {label.Style.Size} to {label.Lines.FontSize} in '{label.Object.Path}'.";

    /// <summary>Only a label that may shrink promises to fit; the others scroll, or grow with their text.</summary>
    private static bool Overflows(Label label) =>
        label is { Enabled: true, Style.SmallestSize: > 0, Text.Length: > 0 }
        && (label.Lines.Bounds.Width > label.RectTransform.Width + Leeway || label.Lines.Bounds.Height > label.RectTransform.Height + Leeway);

    private static bool IsTooSmall(Sinking control) => MathF.Min(control.RectTransform.Width, control.RectTransform.Height) < Sizes.LeastTap - 0.5f;
}
