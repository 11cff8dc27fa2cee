namespace Pivra.Services.Sync;

/// <summary>Is told what the child has reached, by the ids of the catalogue.</summary>
public abstract class PivraProgressSynchroniser
{
    public abstract void AddCompletedActivityToProgress(int activityId);

    public abstract void AddUnlockedActivityToProgress(int activityId);

    public abstract void AddUnlockedThemeToProgress(int themeId);
}
