namespace Programming;

/// <summary>A control or a display on the play canvas.</summary>
public interface IPlayCanvasWidget
{
    IWidgetDefinition WidgetDefinition { get; }

    /// <summary>What the play canvas places, and destroys in the end.</summary>
    RectTransform WidgetRootTransform { get; }

    void Setup(IWidgetDefinition widgetDefinition);

    /// <summary>What blocks read.</summary>
    object? GetValue();

    /// <summary>What blocks write.</summary>
    void SetValue(object? newValue);

    void ScaleWidget(float scale);

    void ResetWidget();

    void ShowWidget();

    void HideWidget();
}
