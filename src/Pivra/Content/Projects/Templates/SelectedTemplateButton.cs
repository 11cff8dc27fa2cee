/*
 * Loads a template's picture and its overlays, then shows the overlays in a loop. DoSetup fills
 * the list one sprite at a time, while OnUpdate counts the seconds and moves on whenever the list
 * isn't empty. Both go through ShowOverlay, which sets index and timer together.
 * SelectedTemplateView stops a running setup before it starts the next, so two of them don't fill
 * the same list.
 */
using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>The selected template at large, under overlays that take turns: ideas of what could become of it.</summary>
public sealed class SelectedTemplateButton : TemplateButton
{
    private const string OverlayKey = "TemplateOverlay";

    private readonly List<(ActivityImageData Data, Sprite? Picture)> _overlays = [];
    private float _sinceLastChange;
    private int _currentOverlayIndex;

    [Authored]
    public Image OverlayImage { get; set; } = null!;

    /// <summary>They play whenever an overlay comes.</summary>
    [Authored]
    public List<UIModifier> OverlayModifiers { get; set; } = [];

    /// <summary>The seconds that each overlay stays.</summary>
    [Authored]
    public float ChangeTemplateDuration { get; set; } = 3;

    /// <summary>Added to each overlay's own.</summary>
    [Authored]
    public Vector2 Offset { get; set; }

    public override IEnumerator DoSetup(TemplateButtonData buttonData)
    {
        // Emptied before the first wait, or OnUpdate would go on showing the former template's
        // overlays during the load.
        _overlays.Clear();
        Show(OverlayImage, null);
        yield return base.DoSetup(buttonData);

        Image!.RectTransform.AnchoredPosition = buttonData.Data.ImageId?.Offset ?? default;
        foreach (var overlay in buttonData.Data.GetImageResources(OverlayKey))
        {
            var load = Load(overlay);
            yield return load;
            _overlays.Add((overlay, load.GetAsset<Sprite>()));
        }

        if (_overlays.Count > 0)
            ShowOverlay(0);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Time counts only while there are overlays. With 3 seconds and steps of 0.5 the change
        // comes at 3.5, as 3.0 isn't above the limit. Three overlays go 0, 1, 2, 0; a single one
        // comes again and replays its modifiers.
        if (_overlays.Count > 0 && (_sinceLastChange += World.Clock.Delta) > ChangeTemplateDuration)
            ShowOverlay((_currentOverlayIndex + 1) % _overlays.Count);
    }

    private void ShowOverlay(int index)
    {
        (_currentOverlayIndex, _sinceLastChange) = (index, 0);
        Show(OverlayImage, _overlays[index].Picture);
        OverlayImage.RectTransform.AnchoredPosition = _overlays[index].Data.Offset + Offset;
        OverlayModifiers.PlayModifiers(reverse: false, immediate: false);
    }
}
