using Cardboard;

namespace Halix;

public static class LoadingBars
{
    /// <summary>The kit's progress bar with a fill that glides. It has no texts until it is given labels.</summary>
    public static UILoadingBar LoadingBar(this Component parent, string name, Color? paint = null)
    {
        var well = parent.ProgressBar(name, paint);
        var stripe = well.Filling();
        var opening = stripe.Transform.Parent!.Object.Place();
        stripe.Mode = ImageMode.Plain;
        stripe.AlongLeft(width: 0);
        return well.With<UILoadingBar>(bar => (bar.FillBackground, bar.Fill, bar.MaxFillSpeed) = (opening, stripe.RectTransform, 24));
    }
}
