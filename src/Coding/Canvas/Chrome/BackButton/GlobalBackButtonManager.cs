/*
 * Creates the one back button presenter in Initialize, with a keyboard listener from the bundle,
 * and disposes of it in TearDown; outside that span GetPresenter throws.
 */
using Modules.Common.Input;
using Modules.Common.Manager;

namespace Programming;

public sealed class GlobalBackButtonManager : IManager
{
    private GlobalBackButtonPresenter? presenter;

    /// <summary>
    /// Initialize takes this manager out of the bundle, so it has to be named here.
    /// </summary>
    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(KeyboardInputManager)];

    public void Initialize(IManagerBundle bundle) => presenter = new GlobalBackButtonPresenter(
        new GlobalBackButtonViewFactory(), new GlobalBackButtonModel(bundle.GetManager<KeyboardInputManager>().GetListener()));

    public void TearDown()
    {
        presenter?.Dispose();
        presenter = null;
    }

    public IGlobalBackButtonPresenter GetPresenter() =>
        presenter ?? throw new InvalidOperationException($"There is no back button now: name {nameof(GlobalBackButtonManager)} among your dependencies.");
}
