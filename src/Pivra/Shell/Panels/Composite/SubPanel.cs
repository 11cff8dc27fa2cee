namespace Halix;

/// <summary>One of the contents of a <see cref="UICompositePanel"/>, and where its two views stand, from 0 to 1, to show it.</summary>
public sealed record SubPanel(UISubPanel Panel, float PanelScrollValue, float BackgroundScrollValue);
