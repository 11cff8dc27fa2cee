/*
 * Gives the built-in widgets what they share, so that a kind need only say how its value is read
 * and written.
 */
using System.Numerics;

namespace Programming;

/// <summary>Base of the built-in widgets.</summary>
public abstract class PlayCanvasWidget : UiComponent, IPlayCanvasWidget
{
    /// <summary>
    /// Null until Setup has been called.
    /// </summary>
    public IWidgetDefinition WidgetDefinition { get; private set; } = null!;

    public RectTransform WidgetRootTransform => RectTransform;

    public abstract object? GetValue();

    public abstract void SetValue(object? newValue);

    public virtual void Setup(IWidgetDefinition widgetDefinition) => WidgetDefinition = widgetDefinition;

    /// <summary>
    /// Replaces the former scale and does not multiply it: 2 and then 3 gives 3.
    /// </summary>
    public virtual void ScaleWidget(float scale) => Transform.LocalScale = new Vector3(scale);

    public virtual void ResetWidget()
    {
    }

    public virtual void ShowWidget() => Object.SetActive(true);

    public virtual void HideWidget() => Object.SetActive(false);
}
