namespace Modules.ConnectionCenter;

/// <summary>Holds nothing: the access handler knows all that priming needs.</summary>
public sealed class PermissionPrimingModel : IPermissionPrimingModel
{
    public void Dispose()
    {
    }
}
