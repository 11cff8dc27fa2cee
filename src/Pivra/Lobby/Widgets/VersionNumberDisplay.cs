using Modules.Common.Versioning;

namespace Halix;

/// <summary>Writes the app's version into the label beside it; after three presses also the number of the build.</summary>
[Needs(typeof(Label))]
public sealed class VersionNumberDisplay : UiComponent, IPointerDownHandler
{
    private const int TapsForDetails = 3;

    private int tapCount;

    public void OnPointerDown(PointerEventData eventData) => Show(Math.Min(tapCount + 1, TapsForDetails));

    protected override void OnEnabled() => Show(taps: 0);

    private void Show(int taps)
    {
        tapCount = taps;
        var version = VersioningUtil.GetApplicationVersion();
        GetComponent<Label>()!.Text = taps < TapsForDetails ? $"{version}" : $"{version} ({VersioningUtil.GetBundleIdentifierCode()})";
    }
}
