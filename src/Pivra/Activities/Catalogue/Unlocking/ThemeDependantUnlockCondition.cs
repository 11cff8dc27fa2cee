using Modules.Common.Json;
using Newtonsoft.Json;

namespace Halix;

/// <summary>Met once all activities of a theme are unlocked.</summary>
[StoredName("Halix.ThemeDependantUnlockCondition")]
public sealed class ThemeDependantUnlockCondition : UnlockCondition
{
    [JsonProperty("_themeId")]
    public int ThemeId { get; init; } = -1;

    public override ActivityTheme? GetAbstractProgram() => DataStorage.GetTheme(ThemeId);

    protected override bool InternalIsUnlocked() => GetAbstractProgram()?.IsCompleted() ?? false;
}
