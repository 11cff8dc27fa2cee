using Halix;

namespace Pivra.Services.Sync;

public sealed class SyncWarningPanel : SoundWarningPanel
{
    /// <summary>Set by whoever shows it.</summary>
    public Action? onDuplicateClicked;

    [Authored]
    public ButtonBehaviour DuplicateButton { get; set; } = null!;

    protected override void DoSetup()
    {
        base.DoSetup();
        OnClick(DuplicateButton, () => onDuplicateClicked?.Invoke());
    }
}
