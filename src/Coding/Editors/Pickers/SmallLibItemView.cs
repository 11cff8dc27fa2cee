/*
 * Shows one item of a picker as a toggle with either an icon or a dot. Initialize joins the toggle
 * to its group and to the caller's callback and settles the picture; afterwards SetState changes
 * the selection without the callback, and SetInteractable dims the button.
 */
using Modules.Common.Ui;

namespace Programming;

/// <summary>One button of a picker.</summary>
public sealed class SmallLibItemView : ScreenSpaceReporter
{
    private static readonly Color DisabledColor = Color.White.WithAlpha(0.4f);

    [Authored]
    public Image BackgroundImage { get; set; } = null!;

    /// <summary>A dot; whatever lies below it goes with it.</summary>
    [Authored]
    public Image ColorImage { get; set; } = null!;

    [Authored]
    public Image IconImage { get; set; } = null!;

    [Authored]
    public Image SelectedImage { get; set; } = null!;

    [Authored]
    public Toggle Toggle { get; set; } = null!;

    public SmallLibItem SmallLibItem { get; private set; } = null!;

    protected override Image AreaImage => BackgroundImage;

    /// <param name="onPressed">Also called for a tap on the one that is on already.</param>
    public void Initialize(SmallLibItem item, ToggleGroup toggleGroup, Action onPressed, SmallLibType smallLibType, Func<SmallLibItem, Color> colorOf)
    {
        (SmallLibItem, Object.Name, Toggle.Group) = (item, "Item " + item.Name, toggleGroup);
        // Each call adds another handler, so a view is initialised once; a second call would leave
        // both callbacks in place.
        Toggle.ValueChanged += isOn =>
        {
            SelectedImage.Object.SetActive(isOn);
            if (isOn)
                onPressed();
        };

        var isIcon = smallLibType == SmallLibType.Icon;
        IconImage.Sprite = item.NormalIcon;
        IconImage.Object.SetActive(isIcon && item.NormalIcon is not null);
        // The dot shows whenever the icon does not. An Icon item without a sprite therefore gets a
        // dot too, in the colour it was built with.
        ColorImage.Object.SetActive(!IconImage.Object.ActiveSelf);
        if (isIcon)
            return;

        if (item.NormalIcon is null)
            ColorImage.Color = colorOf(item);
        else
            ColorImage.Sprite = item.NormalIcon;
    }

    /// <summary>That is no tap.</summary>
    public void SetState(bool isOn)
    {
        // The toggle's handler does not run here, so the frame has to be switched by hand.
        Toggle.SetWithoutEvent(isOn);
        SelectedImage.Object.SetActive(isOn);
    }

    public void SetInteractable(bool interactable, bool changeColor)
    {
        Toggle.Interactable = interactable;
        if (changeColor)
            IconImage.Color = BackgroundImage.Color = interactable ? Color.White : DisabledColor;
    }
}
