namespace Halix;

/// <param name="widgetPosition">A child of the widget bubbles' root.</param>
public readonly record struct WidgetAppearPositions(EWidgetElement widgetElement, RectTransform widgetPosition);
