using Cardboard;

namespace Halix;

public static class VideoTiles
{
    /// <summary>A photo with a play sign on it. It is as large as fits into its parent, until it is given a width.</summary>
    public static VideoButton VideoTile(this Component parent, string name) => parent.Child(name).VideoTile();

    public static VideoButton VideoTile(this EngineObject home)
    {
        var tile = home.Paper();
        var preview = tile.Picture("Preview", sprite: null).Inset(Sizes.Tight);
        preview.KeepsAspect = false;
        var disc = tile.Picture("Disc", width: 100).Tinted(Color.White).Picture("Disc", width: Sizes.LargeButton).Tinted(Paints.Green);
        disc.Picture(Sign.Play, size: 52).Tinted(Color.White);

        var button = tile.Pressable(shrinksBy: 0.03f).AsShellButton<VideoButton>();
        button.PreviewImage = preview;
        button.AspectRatioFitter = tile.With<AspectFitter>(made => (made.Mode, made.Ratio) = (AspectMode.FitInParent, 16 / 9f));
        return button;
    }
}
