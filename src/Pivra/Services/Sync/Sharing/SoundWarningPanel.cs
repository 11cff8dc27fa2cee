using System.Collections;
using System.Numerics;
using Halix;

namespace Pivra.Services.Sync;

/// <summary>Tells that recorded sounds stay on the device, and offers to go on without them.</summary>
public abstract class SoundWarningPanel : UIPanel
{
    [Authored]
    public RectTransform ContentTransform { get; set; } = null!;

    [Authored]
    public ButtonBehaviour CloseButton { get; set; } = null!;

    protected override void DoSetup() => CloseButton.onClicked += Close;

    protected override IEnumerator DoPreShow(bool immediate)
    {
        ContentTransform.LocalScale = new Vector3(UIUtilities.GetUIScale(ZIBHub.Instance is { IsZIBInitialized: true, IsPhone: true }), 1);
        yield break;
    }

    protected void Close() => Hide(immediate: false);

    /// <summary>Only one tap counts, and none while the panel comes or goes.</summary>
    protected void OnClick(ButtonBehaviour button, Action goOn) => button.onClicked += () =>
    {
        if (IsAnimating)
            return;
        goOn();
        Close();
    };
}
