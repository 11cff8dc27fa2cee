using System.Globalization;

namespace Halix;

/// <summary>A bar whose fill glides to the progress that it is told.</summary>
public sealed class UILoadingBar : UiComponent
{
    /// <summary>As a share, so that it follows a bar that changes its width.</summary>
    private float target;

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
            ProgressText?.Text = MathF.Round(progress * 100).ToString(CultureInfo.InvariantCulture) + " %";
    }

    public void SetText(string progressText, string contentText)
    {
        ProgressText?.Text = progressText;
        ContentText?.Text = contentText;
    }

    protected override void OnUpdate()
    {
        if (TargetWidth - Fill.Width is var left and not 0)
            Fill.Width += Math.Clamp(left, -MaxFillSpeed, MaxFillSpeed);
    }
}
