/*
 * Builds the auto-connect presenter with its view factory and model on the first Create, and
 * returns that same one afterwards.
 */
namespace Modules.ConnectionCenter;

internal sealed class AutoConnectFactory : IAutoConnectFactory
{
    private AutoConnectPresenter? autoConnectPresenter;

    public IAutoConnectPresenter Create() =>
        autoConnectPresenter ??= new AutoConnectPresenter(new AutoConnectViewFactory(), new AutoConnectModel(ConnectionCenterResources.LoadHubIndicator()));
}
