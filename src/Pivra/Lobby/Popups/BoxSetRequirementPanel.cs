using System.Collections;
using System.Numerics;
using Tovmark.Localization;

namespace Halix;

/// <summary>Shows a box of bricks that is sold separately.</summary>
public sealed class BoxSetRequirementPanel : UIPanel
{
    private BoxSetType boxSetTypeClicked;

    /// <summary>Laid out for a phone, and scaled down elsewhere.</summary>
    [Authored]
    public Transform ContentTransform { get; set; } = null!;

    [Authored]
    public ButtonBehaviour OkButton { get; set; } = null!;

    /// <summary>The pictures of each box, in the order of <see cref="BoxSetType"/> from 1 on.</summary>
    [Authored]
    public List<EngineObject> BoxSetPopupList { get; set; } = [];

    [Authored]
    public Label HeaderText { get; set; } = null!;

    [Authored]
    public Label SoldSeparatelyText { get; set; } = null!;

    public void SetBoxSetType(BoxSetType boxSetType)
    {
        boxSetTypeClicked = boxSetType;
        for (var i = 0; i < BoxSetPopupList.Count; i++)
            BoxSetPopupList[i].SetActive((int)boxSetType == i + 1);
    }

    public void OnOkClicked()
    {
        Hide(immediate: false);
        Prefs.SetRequirementShown(boxSetTypeClicked, true);
    }

    protected override void DoSetup() => OkButton.onClicked += OnOkClicked;

    protected override IEnumerator DoPreShow(bool immediate)
    {
        ContentTransform.LocalScale = new Vector3(UIUtilities.GetUIScale(ZIBHub.Instance?.IsPhone ?? false), 1);
        if (Localization.GetCurrent() is not { } language)
        {
            World.Log.Warning("Failed to acquire LanguageInformation object. Localization is skipped!");
            yield break;
        }

        if (language.TryGet(new LanguageKey("Remix/Popup/" + boxSetTypeClicked), out var header))
            HeaderText.Text = header.Str;
        if (language.TryGet(new LanguageKey("Remix/Popup/SoldSeparately"), out var soldSeparately))
            SoldSeparatelyText.Text = soldSeparately.Str;
    }
}
