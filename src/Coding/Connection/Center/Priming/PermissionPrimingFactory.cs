/*
 * Builds the presenter at the first call and returns that same one at later calls.
 */
namespace Modules.ConnectionCenter;

internal sealed class PermissionPrimingFactory : IPermissionPrimingFactory
{
    private PermissionPrimingPresenter? presenter;

    public IPermissionPrimingPresenter Create() => presenter ??= new PermissionPrimingPresenter(new PermissionPrimingViewFactory(), new PermissionPrimingModel());
}
