namespace Cardboard;

/// <summary>What tells that something takes its time.</summary>
public static class Gauges
{
    private const float DegreesASecond = -140;

    /// <summary>Gives the bar's well, to be placed; its <see cref="Filling"/> is what grows.</summary>
    public static Image ProgressBar(this Component parent, string name, Color? paint = null)
    {
        var well = parent.Well(name).Sized(width: 360, height: 32).AtLeast(width: 120).PassingHits();
        var opening = well.Sliced("Round").Named("Opening").Stretch(left: 4, right: 4, top: 6, bottom: 4).PassingHits();
        opening.With<Mask>().ShowsShape = false;

        var fill = opening.Picture("Stripe").Named("Fill").Stretch().Tinted(paint ?? Paints.Green);
        fill.KeepsAspect = false;
        fill.Mode = ImageMode.Filled;
        fill.Fill = new Fill(FillMethod.Horizontal, Amount: 0);
        return well;
    }

    /// <summary>The image whose <c>FillAmount</c> a progress bar shows.</summary>
    public static Image Filling(this Image progressBar) => progressBar.Transform.Find("Opening/Fill")?.GetComponent<Image>()
        ?? throw new InvalidOperationException($"'{progressBar.Object.Path}' is no progress bar: make it with ProgressBar.");

    /// <summary>A gear that turns for as long as it is active.</summary>
    public static Image Spinner(this Component parent, float size = Sizes.Button)
    {
        var place = parent.Child("Spinner").Area(Color.Clear).Square(size).PassingHits();
        var gear = place.Picture(Sign.Gear, size).Tinted(Paints.Blue);
        gear.Following(() => gear.Turned((float)(gear.World.Clock.UnscaledTime * DegreesASecond % 360)));
        return place;
    }
}
