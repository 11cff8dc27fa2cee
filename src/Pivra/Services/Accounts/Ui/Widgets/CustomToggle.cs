namespace Kivo.Core.UI;

/// <summary>A switch of a background and an icon that lies at one of its ends. The button beside it flips it.</summary>
[Needs(typeof(SingleStep))]
public sealed class CustomToggle : Selectable
{
    public delegate void OnToggleValueChanged(bool value);

    /// <summary>At every writing of <see cref="IsOn"/>, also of the same value.</summary>
    public event OnToggleValueChanged? OnValueChanged;

    [Authored]
    public Image Background { get; set; } = null!;

    [Authored]
    public Sprite OnSprite { get; set; } = null!;

    [Authored]
    public Sprite OffSprite { get; set; } = null!;

    /// <summary>A child of the background. Both have their pivots at their left edges.</summary>
    [Authored]
    public RectTransform Icon { get; set; } = null!;

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            SetSelected(value);
            OnValueChanged?.Invoke(value);
        }
    }

    public void ChangeState() => IsOn = !IsOn;

    public void SetSelected(bool active)
    {
        Background.Sprite = active ? OnSprite : OffSprite;
        Icon.LocalPosition = Icon.LocalPosition with { X = active ? 0 : Background.RectTransform.Width - Icon.Width };
    }

    protected override void OnCreated() => GetComponent<Button>()!.Clicked += ChangeState;
}
