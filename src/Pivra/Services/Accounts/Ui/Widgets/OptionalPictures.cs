namespace Kivo.Core.UI;

internal static class OptionalPictures
{
    /// <summary>Without a picture the image goes, and what lies behind it shows.</summary>
    public static void ShowOrHide(this Image image, Sprite? picture) => (image.Sprite, image.Enabled) = (picture, picture is not null);
}
