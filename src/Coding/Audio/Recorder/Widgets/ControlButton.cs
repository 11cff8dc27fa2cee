namespace Programming;

/// <summary>A key of the recording dialog, with an icon for each of its states. It answers the button beside it.</summary>
public sealed class ControlButton : ScreenSpaceMonoReporter
{
    private Sprite? activeIconSprite;
    private Sprite? normalIconSprite;
    private Sprite? inActiveIconSprite;

    /// <summary>Raised only in the normal state.</summary>
    public event Action? OnButtonPressed;

    [Authored]
    public Image IconImage { get; set; } = null!;

    public ButtonState CurrentState { get; private set; }

    /// <param name="onTogglePressed">Takes the place of all who listened.</param>
    public void Config(string iconName, Action onTogglePressed, bool hasActiveState)
    {
        OnButtonPressed = onTogglePressed;
        activeIconSprite = hasActiveState ? Icon("Active") : null;
        (normalIconSprite, inActiveIconSprite) = (Icon("Normal"), Icon("Inactive"));
        SetButtonState(ButtonState.Normal);

        Sprite? Icon(string state) => SpriteRepo.Instance!.GetSpriteFromName("icn" + iconName + state);
    }

    public void SetButtonState(ButtonState state)
    {
        CurrentState = state;
        GetComponent<Button>()!.Interactable = state != ButtonState.InActive;
        IconImage.Sprite = state switch
        {
            ButtonState.Active => activeIconSprite,
            ButtonState.InActive => inActiveIconSprite,
            _ => normalIconSprite,
        };
    }

    protected override void OnCreated() => GetComponent<Button>()!.Clicked += () =>
    {
        if (CurrentState == ButtonState.Normal)
            OnButtonPressed?.Invoke();
    };
}
