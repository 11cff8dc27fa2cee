using Newtonsoft.Json;
using static Halix.PASubject;

namespace Halix;

/// <summary>What themes and activities share: a place in the menu, a picture, and a lock.</summary>
public abstract class AbstractProgram : AbstractDataItem, IComparable<AbstractProgram>
{
    [JsonProperty("_programAssetBundleTag"), PASubject(Subject.General)]
    public string ProgramAssetBundleTag { get; init; } = "";

    [JsonProperty("_uiAssetBundleTag"), PASubject(Subject.General)]
    public string UIAssetBundleTag { get; init; } = "";

    [JsonProperty("_imageId"), PASubject(Subject.MenuSetup)]
    public ActivityImageData ImageId { get; init; } = new();

    [JsonProperty("_sortingOrder"), PASubject(Subject.MenuSetup)]
    public int SortingOrder { get; init; } = -1;

    /// <summary>All of them must be met.</summary>
    [JsonProperty("_unlockConditions"), PASubject(Subject.UnlockConditions)]
    public UnlockCondition?[] UnlockConditions { get; init; } = [];

    [JsonProperty("_description"), PASubject(Subject.General)]
    public string Description { get; init; } = "";

    [JsonProperty("_modelType"), PASubject(Subject.General)]
    public ModelType Model { get; init; }

    public bool IsUnlocked() => IsUnlockedInternal() || Array.TrueForAll(UnlockConditions, condition => condition?.IsUnlocked() ?? true);

    /// <summary>Whether it was unlocked for good, whatever its conditions say.</summary>
    public virtual bool IsUnlockedInternal() => false;

    public virtual void Unlock()
    {
    }

    public bool IsIncluded() => true;

    public virtual int CompareTo(AbstractProgram? other) => other is null ? 1 : SortingOrder.CompareTo(other.SortingOrder);
}
