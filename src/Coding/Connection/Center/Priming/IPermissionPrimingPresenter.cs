namespace Modules.ConnectionCenter;

internal interface IPermissionPrimingPresenter : IConnectionCenterPresenter
{
    /// <summary>Asks for what is missing, until it is granted or the view is closed. Shows nothing when nothing is missing.</summary>
    void Prime(IAccessHandler accessHandler, Action<Command>? exitCommand);
}
