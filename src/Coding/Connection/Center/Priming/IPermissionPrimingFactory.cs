namespace Modules.ConnectionCenter;

public interface IPermissionPrimingFactory
{
    IPermissionPrimingPresenter Create();
}
