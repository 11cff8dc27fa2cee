using Modules.Common.Manager;
using Programming.Persistence;

namespace Programming;

/// <summary>The surface on which a program's widgets lie.</summary>
public sealed class PlayCanvasView : IManager, IPlayCanvasView
{
    public IReadOnlyList<Type>? DependencyTypes => null;

    public CanvasType CanvasType => CanvasType.Play;

    public float CanvasVisibilityDuration { get; set; }

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
    }

    public string? Populate(PPlayCanvas pPlayCanvas) => null;

    public void ApplySafeArea()
    {
    }

    public IPlayCanvasWidget? GetWidgetById(int widgetId) => null;

    public IEnumerable<T> GetAllInstantiatedWidgetsOfType<T>() => [];

    public void ClearCanvas()
    {
    }

    public void SetAsChild(Transform content)
    {
    }

    public void SetVisibility(bool visible, Action? onAnimationComplete = null) => onAnimationComplete?.Invoke();

    public bool IsPointOverCanvas(PointerEventData eventData) => false;
}
