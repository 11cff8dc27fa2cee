using Modules.Common.Input;

namespace Programming;

/// <summary>Above an editor: the switch to the number pad and back, and the pad's backspace.</summary>
public sealed class AdornerContainerHeaderView : UiComponent
{
    private const int SwitchIndex = 0;
    private const int BackspaceIndex = 1;

    /// <summary>Points to a pixel of the icon.</summary>
    private const float IconScale = 0.2f;

    private AdornerHandler? host;
    private IKeyboardInputListener? keyboard;
    private IReadOnlyDictionary<int, Action?>? allowedButtons;

    public event Action? OnChangeAdornerClicked;

    public event Action? OnBackspaceClicked;

    /// <summary>On the object that holds all of the switch.</summary>
    [Authored]
    public AdornerItemView ChangeAdornerScreenSpaceReporter { get; set; } = null!;

    /// <summary>At 1 while the number pad is preferred, otherwise at 0.</summary>
    [Authored]
    public Slider ChangeAdornerSlider { get; set; } = null!;

    /// <summary>Shows the editor that isn't the number pad.</summary>
    [Authored]
    public Image LeftAdornerIcon { get; set; } = null!;

    /// <summary>On the object that holds all of the backspace button.</summary>
    [Authored]
    public AdornerItemView BackspaceScreenSpaceReporter { get; set; } = null!;

    [Authored]
    public Image BackspacePushedImage { get; set; } = null!;

    /// <summary>Parts the header from the editor.</summary>
    [Authored]
    public Image Borderline { get; set; } = null!;

    /// <param name="adornerIcon">None where there is nothing to switch to.</param>
    public void Initialize(Sprite? adornerIcon)
    {
        LeftAdornerIcon.Sprite = adornerIcon;
        if (adornerIcon is null)
            SetVisibility(false);
        else
            LeftAdornerIcon.RectTransform.Size = adornerIcon.Part.Size * IconScale * BaseAdorner.UnitsPerPoint;
        ShowPreference();

        Listen(ChangeAdornerScreenSpaceReporter, KeyCode.Tab, EventKinds.Click, onPress: () => { }, onRelease: () =>
        {
            ChangeAdornerClicked();
            InvokeClientDelegate(SwitchIndex);
        }).With<SingleStep>();

        // The key only moves this button. It is the pad that deletes for it.
        var backspace = Listen(BackspaceScreenSpaceReporter, KeyCode.Backspace, EventKinds.Up, onPress: () => BackspacePushedImage.Enabled = true, onRelease: () =>
        {
            InvokeClientDelegate(BackspaceIndex);
            BackspacePushedImage.Enabled = false;
        });
        backspace.Add(EventKinds.Click, _ => BackspaceClicked());

        host = ZIBInterface.Instance?.AdornerHandlerInternal;
        host?.OnSmallLibLockRequest += OnSmallLibLockRequest;
    }

    public void ChangeAdornerClicked()
    {
        PlayerOptions.UseNumpad = !PlayerOptions.UseNumpad;
        ShowPreference();
        OnChangeAdornerClicked?.Invoke();
    }

    public void BackspaceClicked() => OnBackspaceClicked?.Invoke();

    /// <summary>Of the switch.</summary>
    public void SetVisibility(bool visible) => ChangeAdornerScreenSpaceReporter.Object.SetActive(visible);

    public void SetBackspaceVisibility(bool visible)
    {
        BackspaceScreenSpaceReporter.Object.SetActive(visible);
        BackspacePushedImage.Enabled = false;
    }

    /// <summary>Grants every request, whichever editor it is for.</summary>
    public bool OnSmallLibLockRequest(IAdornerInfo adornerInfo, IReadOnlyDictionary<int, Action?>? allowedButtons)
    {
        this.allowedButtons = allowedButtons;
        return true;
    }

    public void InvokeClientDelegate(int buttonIndex) => allowedButtons?.GetValueOrDefault(buttonIndex)?.Invoke();

    protected override void OnDestroyed()
    {
        keyboard?.RemoveJobsFor(this);
        host?.OnSmallLibLockRequest -= OnSmallLibLockRequest;
    }

    private void ShowPreference() => ChangeAdornerSlider.Value = PlayerOptions.UseNumpad ? 1 : 0;

    /// <summary>The key stands in for a pointer, as long as the button is shown.</summary>
    private EventTrigger Listen(AdornerItemView button, KeyCode key, EventKind release, Action onPress, Action onRelease)
    {
        keyboard = KeyboardInputManager.Instance;
        keyboard.AddKeyDownJob(this, WhileShown(onPress), key);
        keyboard.AddKeyUpJob(this, WhileShown(onRelease), key);

        var trigger = button.HitArea.With<EventTrigger>();
        trigger.Add(EventKinds.Down, _ => onPress());
        trigger.Add(release, _ => onRelease());
        return trigger;

        Action WhileShown(Action action) => () =>
        {
            if (button.IsAlive() && button.IsActiveAndEnabled)
                action();
        };
    }
}
