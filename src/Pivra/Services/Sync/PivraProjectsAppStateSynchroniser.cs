using Halix;

namespace Pivra.Services.Sync;

/// <summary>Is told which projects the user has deleted.</summary>
public abstract class PivraProjectsAppStateSynchroniser
{
    public abstract void OnProgramDeleted(SorelProjectFolder projectFolder);
}
