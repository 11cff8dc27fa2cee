/*
 * Hands out the auto-connect presenter; AutoConnectFactory keeps one and returns it again.
 */
namespace Modules.ConnectionCenter;

internal interface IAutoConnectFactory
{
    IAutoConnectPresenter Create();
}
