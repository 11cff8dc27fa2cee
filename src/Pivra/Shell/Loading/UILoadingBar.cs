using System.Globalization;

namespace Halix;

/// <summary>A bar whose fill glides to the progress that it is told, and whose number tells how far that has come.</summary>
public sealed class UILoadingBar : UiComponent
{
    /// <summary>As a share, so that it follows a bar that changes its width.</summary>
    private float target;

    /// <summary>None while the text isn't a number.</summary>
    private float? shownPercent;

    [Authored]
    public RectTransform FillBackground { get; set; } = null!;

    [Authored]
    public RectTransform Fill { get; set; } = null!;

    [Authored]
    public Label? ProgressText { get; set; }

    [Authored]
    public Label? ContentText { get; set; }

    /// <summary>Units a frame.</summary>
    [Authored]
    public float MaxFillSpeed { get; set; } = 10;

    private float TargetWidth => FillBackground.Width * target;

    /// <param name="immediate">Jumps there, and leaves the texts alone.</param>
    public void SetProgress(float progress, bool immediate)
    {
        target = progress;
        if (immediate)
            Fill.Width = TargetWidth;
        else
            ShowPercent();
    }

    public void SetText(string progressText, string contentText)
    {
        shownPercent = null;
        ProgressText?.Text = progressText;
        ContentText?.Text = contentText;
    }

    protected override void OnUpdate()
    {
        var left = TargetWidth - Fill.Width;
        if (left == 0)
            return;

        Fill.Width += Math.Clamp(left, -MaxFillSpeed, MaxFillSpeed);
        if (shownPercent is not null)
            ShowPercent();
    }

    private void ShowPercent()
    {
        var percent = MathF.Round(100 * (Fill.Width == TargetWidth ? target : Fill.Width / FillBackground.Width));
        if (percent == shownPercent)
            return;

        shownPercent = percent;
        ProgressText?.Text = percent.ToString(CultureInfo.InvariantCulture) + " %";
    }
}
