using Modules.Common.Json;

namespace Halix;

/// <summary>Met once the child's first steps in the app are over.</summary>
[StoredName("Halix.FirstConnectedUnlockCondition")]
public sealed class FirstConnectedUnlockCondition : UnlockCondition
{
    protected override bool InternalIsUnlocked() => !Prefs.GetIsFirstTimeOpen();
}
