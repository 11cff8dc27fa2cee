/*
 * Takes part in the manager life cycle without depending on other managers or doing any work at
 * start or teardown. GetPresenter returns null, so callers must check the result before they pass
 * on a view factory.
 */
using Modules.Common.Manager;
using Modules.Common.Mvp;
using ZIB.Customization.Views.Interfaces;

namespace Programming
{
    public sealed class CompositeBlockEditorManager : IManager
    {
        public IReadOnlyList<Type>? DependencyTypes => null;

        public void Initialize(IManagerBundle bundle)
        {
        }

        public void TearDown()
        {
        }

        public ICompositeBlockEditorPresenter? GetPresenter() => null;
    }

    public interface ICompositeBlockEditorPresenter
    {
        void SetViewFactory(IViewFactory<ICompositeBlockEditorView> factory);

        void SetBlockTypeEditingActive(bool isActive);
    }
}

namespace ZIB.Customization.Views.Interfaces
{
    public interface ICompositeBlockEditorView : IView;
}
