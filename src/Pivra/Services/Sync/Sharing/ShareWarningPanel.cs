using Halix;

namespace Pivra.Services.Sync;

public sealed class ShareWarningPanel : SoundWarningPanel
{
    private Action? onConfirmed;

    [Authored]
    public ButtonBehaviour ConfirmButton { get; set; } = null!;

    public void Show(Action onConfirm)
    {
        onConfirmed = onConfirm;
        Show(immediate: false);
    }

    protected override void DoSetup()
    {
        base.DoSetup();
        OnClick(ConfirmButton, () => onConfirmed?.Invoke());
    }
}
