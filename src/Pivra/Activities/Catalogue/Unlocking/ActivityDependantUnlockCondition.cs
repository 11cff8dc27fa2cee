using Modules.Common.Json;
using Newtonsoft.Json;

namespace Halix;

/// <summary>Met once an activity is completed.</summary>
[StoredName("Halix.ActivityDependantUnlockCondition")]
public sealed class ActivityDependantUnlockCondition : UnlockCondition
{
    [JsonProperty("_dataId")]
    public int DataId { get; init; } = -1;

    public override ActivityData? GetAbstractProgram() => DataStorage.GetActivity(DataId);

    protected override bool InternalIsUnlocked() => GetAbstractProgram() is { } activity && Prefs.GetActivityCompleted(activity);
}
