namespace Programming;

/// <summary>Switches the mode in which a tap or a drag copies blocks, and is lit for as long as that lasts.</summary>
internal sealed class DuplicationButton : Component
{
    private static readonly Color Lit = Color.FromHex("#7edaff");

    private bool isOn;

    [Authored]
    public Button Button { get; set; } = null!;

    /// <summary>What is lit; white at other times.</summary>
    [Authored]
    public Image ButtonImage { get; set; } = null!;

    public void OnClick()
    {
        if (isOn)
            ZIBInterface.Instance?.ExitDuplicationMode();
        else
            ZIBInterface.Instance?.EnterDuplicationMode(OnDuplicationModeEntered, OnDuplicationModeExited);
    }

    public void Toggle(bool activate)
    {
        Button.Object.SetActive(activate);
        ButtonImage.Color = Color.White;
    }

    public void ToggleDuplicationMode(bool activate)
    {
        isOn = activate;
        ButtonImage.Color = activate ? Lit : Color.White;
    }

    public void OnDuplicationModeEntered() => ToggleDuplicationMode(true);

    public void OnDuplicationModeExited() => ToggleDuplicationMode(false);

    protected override void OnCreated() => Button.Clicked += OnClick;
}
