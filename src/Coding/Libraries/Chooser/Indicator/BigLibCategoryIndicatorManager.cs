using Modules.Common.Manager;

namespace Programming;

public sealed class BigLibCategoryIndicatorManager : IManager
{
    private BigLibCategoryIndicatorPresenter? presenter;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(BigLibView)];

    public void Initialize(IManagerBundle bundle) => presenter = new BigLibCategoryIndicatorPresenter(
        new BigLibCategoryIndicatorViewFactory(), new BigLibCategoryIndicatorModel(bundle.GetManager<BigLibView>()));

    public void TearDown()
    {
        presenter?.Dispose();
        presenter = null;
    }

    /// <summary>None before it has been initialised, and after its tear-down.</summary>
    public IBigLibCategoryIndicatorPresenter? GetPresenter() => presenter;
}
