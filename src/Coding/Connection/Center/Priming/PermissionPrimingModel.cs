namespace Modules.ConnectionCenter;

/// <summary>Holds nothing: the access handler knows all that priming needs.</summary>
internal sealed class PermissionPrimingModel : IPermissionPrimingModel
{
    public void Dispose()
    {
    }
}
