using Pivra;

namespace Modules.Common.Ui;

/// <summary>Base of controls that say where on the screen they are, so that a pop-up can be placed beside them.</summary>
public abstract class ScreenSpaceReporter : UiComponent
{
    /// <summary>What counts as the control's area.</summary>
    protected abstract Image AreaImage { get; }

    /// <summary>What was reported last, if anything was.</summary>
    protected Rect? ReportedRect { get; private set; }

    /// <summary>In pixels from the upper left, y running downwards; for elements that lie over the screen.</summary>
    public static Rect RectTransformToScreenSpace(RectTransform transform)
    {
        var scale = transform.AccumulatedScale;
        var (width, height) = (transform.Rect.Width * scale.X, transform.Rect.Height * scale.Y);
        var position = transform.Position;
        return new Rect(
            position.X - (width * transform.Pivot.X),
            App.World.Screen.Height - position.Y - (height * (1 - transform.Pivot.Y)),
            width,
            height);
    }

    public Rect GetScreenSpaceRect()
    {
        var rect = RectTransformToScreenSpace(AreaImage.RectTransform);
        ReportedRect = rect;
        return rect;
    }
}
