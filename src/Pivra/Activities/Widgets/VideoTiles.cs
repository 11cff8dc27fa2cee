using Cardboard;

namespace Halix;

public static class VideoTiles
{
    /// <summary>A photo with a play sign in its corner, where that hides no face. It is as large as fits into its parent, until it is given a width.</summary>
    public static VideoButton VideoTile(this Component parent, string name) => parent.Child(name).VideoTile();

    public static VideoButton VideoTile(this EngineObject home)
    {
        var tile = home.Paper();
        var preview = tile.Picture("Preview", sprite: null).Inset(Sizes.Tight);
        preview.KeepsAspect = false;
        var disc = tile.Picture("Disc", width: 72).BottomRight(right: Sizes.Gap, bottom: Sizes.Gap).Tinted(Color.White).Picture("Disc", width: 62).Tinted(Paints.Green);
        disc.Picture(Sign.Play, size: 38).Tinted(Color.White);

        var button = tile.Pressable(shrinksBy: 0.03f).AsShellButton<VideoButton>();
        button.PreviewImage = preview;
        button.AspectRatioFitter = tile.With<AspectFitter>(made => (made.Mode, made.Ratio) = (AspectMode.FitInParent, 16 / 9f));
        return button;
    }
}
