namespace Halix;

/// <summary>The parts of a side panel.</summary>
/// <param name="Group">Dims the screen; further collapseable panels join its list.</param>
/// <param name="Primary">The room on the board for what belongs to the upper tab.</param>
/// <param name="Secondary">The same for the lower tab.</param>
public sealed record SideDrawer(UISidePanels Group, UIRightSidePanel Panel, RectTransform Primary, RectTransform Secondary);
