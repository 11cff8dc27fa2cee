using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>The sheet of icons beside an edited tile. It stays while the child tries them, and goes when the chosen one is tapped again.</summary>
public sealed class UIProjectIconSelector : UIPanel
{
    public Action? onIconChanged;

    private SorelProjectFolder? projectFolder;

    [Authored]
    public FreeplayIconController IconController { get; set; } = null!;

    /// <summary>What stands at the left or the right edge.</summary>
    [Authored]
    public RectTransform Sheet { get; set; } = null!;

    public void Set(SorelProjectFolder project)
    {
        projectFolder = project;
        IconController.SetSelected(project);
    }

    /// <summary>So that the tile can be seen changing.</summary>
    public void StandAside(bool toTheLeft)
    {
        var (edge, distance) = (toTheLeft ? 0 : 1, MathF.Abs(Sheet.AnchoredPosition.X));
        Sheet.Pin(new Vector2(edge, Sheet.Pivot.Y), Sheet.AnchoredPosition with { X = toTheLeft ? distance : -distance }, Sheet.SizeDelta);
    }

    /// <summary>Takes it away within this call, whatever it is doing.</summary>
    public void Close()
    {
        if (!IsVisible && !IsAnimating)
            return;

        IsVisible = false;
        OnBecameInvisible();
    }

    protected override void DoSetup()
    {
        IconController.onIconChanged += () => onIconChanged?.Invoke();
        IconController.onSameIconSelected += () => Hide(immediate: false);
    }

    protected override IEnumerator DoPreShow(bool immediate)
    {
        if (projectFolder is not null)
            IconController.Setup(projectFolder);
        return base.DoPreShow(immediate);
    }
}
