namespace Engine.Ui.Layouts;

/// <summary>Children side by side, the first on the left.</summary>
public sealed class HorizontalLayout() : LinearLayout(Axis.Horizontal);
