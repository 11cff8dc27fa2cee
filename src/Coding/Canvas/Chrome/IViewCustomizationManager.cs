using Modules.Common.Mvp;
using ZIB.Customization.Views.Interfaces;

namespace Programming;

/// <summary>Lets the host put views of its own in the place of the component's, at any time.</summary>
public interface IViewCustomizationManager
{
    void SetGlobalBackButtonViewFactory(IViewFactory<IGlobalBackButtonView> factory);

    void SetCompositeBlockEditorViewFactory(IViewFactory<ICompositeBlockEditorView> factory);

    /// <summary>Whether the user may change what kind of block a composite block is.</summary>
    void SetCompositeBlockTypeEditingActive(bool isActive);

    void SetBigLibCategoryIndicatorViewFactory(IViewFactory<IBigLibCategoryIndicatorView> factory);
}
