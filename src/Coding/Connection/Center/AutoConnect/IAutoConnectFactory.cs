namespace Modules.ConnectionCenter;

public interface IAutoConnectFactory
{
    IAutoConnectPresenter Create();
}
