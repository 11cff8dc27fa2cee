namespace Halix;

/// <summary>Tells, once for each, that a model needs bricks of a box that is sold separately.</summary>
public sealed class PopupPanelController : Component
{
    [Authored]
    public BoxSetRequirementPanel RemixRequirementPanel { get; set; } = null!;

    public static BoxSetType GetBoxSetTypeRequirementForModel(ModelType modelType) => modelType switch
    {
        ModelType.CreativeCanvas => BoxSetType.Zephyrail_58163,
        ModelType.QuellithRemix => BoxSetType.Quellith_GaleWyrm_62917,
        ModelType.BrennicRemix => BoxSetType.Brennic_FrostHauler_81465,
        _ => BoxSetType.Unknown,
    };

    /// <summary>The creative canvas needs its box for one template only, and asks when that is chosen.</summary>
    public void OnModelButtonClicked(ModelButton button)
    {
        if (button.Model != ModelType.CreativeCanvas)
            ShowRequirementPopup(button.Model);
    }

    public void ShowRequirementPopup(ModelType modelType)
    {
        if (GetBoxSetTypeRequirementForModel(modelType) is not BoxSetType.Unknown and var boxSet)
            ShowRequirementPopup(boxSet, ignorePrefs: false);
    }

    public void ShowRequirementPopup(BoxSetType boxSetType, bool ignorePrefs)
    {
        if (Prefs.GetRequirementShown(boxSetType) && !ignorePrefs)
            return;

        RemixRequirementPanel.SetBoxSetType(boxSetType);
        RemixRequirementPanel.Show(immediate: false);
    }

    protected override void OnFirstUpdate() => LobbyRoot.Instance?.onModelButtonClicked += OnModelButtonClicked;
}
