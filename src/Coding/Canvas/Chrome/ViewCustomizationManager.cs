using Modules.Common.Manager;
using Modules.Common.Mvp;
using Pivra;
using ZIB.Customization.Views.Interfaces;

namespace Programming;

public sealed class ViewCustomizationManager : IManager, IViewCustomizationManager
{
    private static readonly ClassWide<IViewCustomizationManager> Registered = new();

    private IGlobalBackButtonPresenter? globalBackButtonPresenter;
    private ICompositeBlockEditorPresenter? compositeBlockEditorPresenter;
    private IBigLibCategoryIndicatorPresenter? bigLibCategoryIndicatorPresenter;

    public static IViewCustomizationManager Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } =
        [typeof(GlobalBackButtonManager), typeof(CompositeBlockEditorManager), typeof(BigLibCategoryIndicatorManager)];

    public void Initialize(IManagerBundle bundle)
    {
        globalBackButtonPresenter = bundle.GetManager<GlobalBackButtonManager>().GetPresenter();
        compositeBlockEditorPresenter = bundle.GetManager<CompositeBlockEditorManager>().GetPresenter();
        bigLibCategoryIndicatorPresenter = bundle.GetManager<BigLibCategoryIndicatorManager>().GetPresenter();
        Registered.Value = this;
    }

    public void TearDown() => (globalBackButtonPresenter, compositeBlockEditorPresenter, bigLibCategoryIndicatorPresenter) = (null, null, null);

    public void SetGlobalBackButtonViewFactory(IViewFactory<IGlobalBackButtonView> factory) => globalBackButtonPresenter?.SetViewFactory(factory);

    public void SetCompositeBlockEditorViewFactory(IViewFactory<ICompositeBlockEditorView> factory) => compositeBlockEditorPresenter?.SetViewFactory(factory);

    public void SetCompositeBlockTypeEditingActive(bool isActive) => compositeBlockEditorPresenter?.SetBlockTypeEditingActive(isActive);

    public void SetBigLibCategoryIndicatorViewFactory(IViewFactory<IBigLibCategoryIndicatorView> factory) => bigLibCategoryIndicatorPresenter?.SetViewFactory(factory);
}
