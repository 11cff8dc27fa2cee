using Modules.Common.Manager;
using Modules.Common.Mvp;
using ZIB.Customization.Views.Interfaces;

namespace Programming
{
    public sealed class BigLibCategoryIndicatorManager : IManager
    {
        public IReadOnlyList<Type>? DependencyTypes => null;

        public void Initialize(IManagerBundle bundle)
        {
        }

        public void TearDown()
        {
        }

        public IBigLibCategoryIndicatorPresenter? GetPresenter() => null;
    }

    public interface IBigLibCategoryIndicatorPresenter
    {
        void SetViewFactory(IViewFactory<IBigLibCategoryIndicatorView> factory);
    }
}

namespace ZIB.Customization.Views.Interfaces
{
    public interface IBigLibCategoryIndicatorView : IView;
}
