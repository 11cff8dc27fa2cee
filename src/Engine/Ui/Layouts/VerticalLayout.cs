namespace Engine.Ui.Layouts;

/// <summary>Children below each other, the first on top.</summary>
public sealed class VerticalLayout() : LinearLayout(Axis.Vertical);
