using Cardboard;

namespace Halix;

/// <summary>A dialog of the lobby that is larger on a phone.</summary>
/// <param name="Content">For its panel to scale by <see cref="UIUtilities.GetUIScale"/>, which leaves the kit's own sizes on all but phones.</param>
public sealed record Popup(RectTransform Root, RectTransform Content, Dialog Dialog)
{
    public T Panel<T>(Action<T> setUp) where T : UIPanel, new() => Root.Panel(setUp).ShownBy(Root.Fade(), Dialog.Board.Pop());
}
