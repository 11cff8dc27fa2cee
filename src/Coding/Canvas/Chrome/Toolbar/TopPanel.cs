using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>What hangs at the upper edge of the component. It comes down when the host takes that part of the screen.</summary>
public sealed class TopPanel : UiComponent, IManager
{
    public const float PixelOffset = 5;

    private static readonly ClassWide<TopPanel?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static TopPanel? Instance => Registered.Value;

    [Authored]
    public CanvasScaler CanvasScaler { get; set; } = null!;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    /// <param name="yPosition">1 is the upper edge; it is lower by the share of the screen's height that this is more.</param>
    public void SetNormalizedYPosition(float yPosition) =>
        RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { Y = (1 - yPosition) * CanvasScaler.ReferenceResolution.Y - PixelOffset };
}
