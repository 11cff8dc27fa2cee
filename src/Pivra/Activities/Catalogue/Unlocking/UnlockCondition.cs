using Modules.Common.Json;

namespace Halix;

/// <summary>What the child must have done before a theme or activity opens. This base is never met.</summary>
[StoredName("Halix.UnlockCondition")]
public class UnlockCondition
{
    private bool isBeingAsked;

    /// <summary>A condition that depends on itself, by however many others, is not met.</summary>
    public bool IsUnlocked()
    {
        if (isBeingAsked)
            return false;

        isBeingAsked = true;
        try
        {
            return InternalIsUnlocked();
        }
        finally
        {
            isBeingAsked = false;
        }
    }

    /// <summary>The theme or activity that it waits for, if the catalogue has that.</summary>
    public virtual AbstractProgram? GetAbstractProgram() => null;

    protected virtual bool InternalIsUnlocked() => false;
}
