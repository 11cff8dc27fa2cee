namespace Tool.Screens;

/// <summary>A screen in one of its typical states.</summary>
/// <param name="Name">The subsystem, the screen and the state, in lower case: "hub-table-asleep".</param>
/// <param name="Show">Builds it, and steps or taps until it is in that state.</param>
internal sealed record ListedScreen(string Name, Action<Stage> Show);
