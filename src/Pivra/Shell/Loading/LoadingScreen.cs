namespace Halix;

/// <summary>A row of the <see cref="LoadingPanel"/>'s list.</summary>
public sealed record LoadingScreen(ELoadingPanelType PanelType, UILoadingScreen UILoadingScreen);
