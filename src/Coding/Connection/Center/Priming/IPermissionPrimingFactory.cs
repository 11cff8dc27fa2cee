/*
 * Hands out the presenter that asks for missing permissions.
 */
namespace Modules.ConnectionCenter;

internal interface IPermissionPrimingFactory
{
    IPermissionPrimingPresenter Create();
}
