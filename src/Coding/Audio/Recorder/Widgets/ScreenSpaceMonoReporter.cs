using Modules.Common.Ui;

namespace Programming;

/// <summary>Tells where on the screen a button's background is.</summary>
public class ScreenSpaceMonoReporter : ScreenSpaceReporter
{
    [Authored]
    public Image BackgroundImage { get; set; } = null!;

    protected override Image AreaImage => BackgroundImage;
}
