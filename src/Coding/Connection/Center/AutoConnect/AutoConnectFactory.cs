namespace Modules.ConnectionCenter;

public sealed class AutoConnectFactory : IAutoConnectFactory
{
    private AutoConnectPresenter? autoConnectPresenter;

    public IAutoConnectPresenter Create() =>
        autoConnectPresenter ??= new AutoConnectPresenter(new AutoConnectViewFactory(), new AutoConnectModel(ConnectionCenterResources.LoadHubIndicator()));
}
