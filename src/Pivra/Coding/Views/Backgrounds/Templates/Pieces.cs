using System.Numerics;

namespace Programming;

/// <summary>Lays out the pieces that the bodies of blocks are put together from.</summary>
internal static class Pieces
{
    /// <summary>An image that takes the colours of its block. It fills its parent until it is placed.</summary>
    /// <param name="spriteName">Left out for pieces whose picture depends on the block.</param>
    public static Image AddPiece(this Transform home, string name, string? spriteName = null)
    {
        var piece = home.AddPicture(name, spriteName);
        piece.Color = Color.Black;
        piece.Object.AddComponent<BackgroundMaterialHandler>();
        return piece;
    }

    /// <summary>An image in its own colours.</summary>
    public static Image AddPicture(this Transform home, string name, string? spriteName = null)
    {
        var picture = home.AddChild<Image>(name);
        picture.Mode = ImageMode.Sliced;
        if (spriteName is not null)
            picture.Sprite = SpriteRepo.Instance?.GetSpriteFromName(spriteName);
        picture.RectTransform.Fill();
        return picture;
    }

    public static RectTransform AddPlace(this Transform home, string name) => home.AddChild<RectTransform>(name);

    /// <summary>As high as its parent, at a distance from its left edge.</summary>
    public static T AsColumn<T>(this T piece, float x, float width)
        where T : Component => piece.Anchor(Vector2.Zero, new Vector2(0, 1), new Vector2(0, 0.5f), new Vector2(x, 0), new Vector2(width, 0));

    /// <summary>As high as its parent, from a distance from its left edge to one from its right edge.</summary>
    public static T AsStretch<T>(this T piece, float left = 0, float right = 0)
        where T : Component
    {
        ((RectTransform)piece.Transform).Fill(new Border(left, 0, right, 0));
        return piece;
    }

    /// <summary>A point without size.</summary>
    /// <param name="share">Where on its parent it is: (0, 1) is the upper left corner.</param>
    public static T AsPoint<T>(this T piece, Vector2 share, Vector2 position = default)
        where T : Component => piece.Anchor(share, share, new Vector2(0.5f), position, Vector2.Zero);

    /// <summary>Hangs with its corner, edge or middle on the same one of its parent.</summary>
    /// <param name="share">Where that is: (0, 1) is the upper left corner.</param>
    public static T PinnedTo<T>(this T piece, Vector2 share, Vector2 position, Vector2 size)
        where T : Component
    {
        ((RectTransform)piece.Transform).Pin(share, position, size);
        return piece;
    }

    public static T Anchor<T>(this T piece, Vector2 min, Vector2 max, Vector2 pivot, Vector2 position, Vector2 size)
        where T : Component
    {
        var place = (RectTransform)piece.Transform;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (min, max, pivot);
        (place.AnchoredPosition, place.SizeDelta) = (position, size);
        return piece;
    }
}
