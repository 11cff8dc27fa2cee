/*
 * Builds a dialog in a full-screen root whose own shade replaces the dialog's, so that shade and
 * board can move separately.
 */
using Cardboard;

namespace Halix;

public static class Popups
{
    /// <summary>To fit a phone, it must not grow higher than 490 units.</summary>
    public static Popup Popup(this Component canvas, string name, float width)
    {
        var root = canvas.Place(name).Stretch();
        root.Shade();
        var content = root.Place("Content").Center(width: 0, height: 0);
        // This inverse scale multiplies with Content's, so they cancel where that equals
        // PhoneScaleFactor.
        var dialog = content.Place("Enlarged").Center(y: -20, width: 0, height: 0).Scaled(1 / UIUtilities.PhoneScaleFactor).Dialog("Dialog", width);
        dialog.Shade.Inactive();
        return new Popup(root, content, dialog);
    }
}
