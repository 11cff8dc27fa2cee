using Modules.Common.Mvp;
using ZIB.Customization.Views.Interfaces;

namespace Programming;

public interface ICompositeBlockEditorPresenter : IPresenter<ICompositeBlockEditorView, ICompositeBlockEditorModel>, IDisposable
{
    /// <summary>Whether a block may be given another kind, or only another colour.</summary>
    void SetBlockTypeEditingActive(bool isActive);

    /// <param name="active">The canvas that has been left.</param>
    /// <param name="change">The one that opens.</param>
    void LifespanChanged(ICanvasContext? active, ICanvasContext? change);
}
