using Modules.Common.Mvp;
using Programming;

namespace ZIB.Customization.Views.Interfaces;

/// <summary>The bar that shows the composite block whose canvas is open. The host may bring its own.</summary>
public interface ICompositeBlockEditorView : IView
{
    event Action? BlockTypeAndColorSelectionButtonClicked;

    event Action? IconSelectionButtonClicked;

    /// <summary>The pickers open below it. Its corners are taken for places on the screen, so the view's canvas has to lie over that.</summary>
    AdornerWorldAnchor GetCustomizeButtonAdornerWorldAnchor();

    /// <summary>Icon and colours are told anew after it.</summary>
    void OnBlockTypeChanged(BlockType blockType);

    void OnIconChanged(Sprite? sprite);

    void OnColorSetChanged(BlockCategoryColorLibrary.ColorSet colorSet);
}
