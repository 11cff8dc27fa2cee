namespace Tool.Screens;

/// <summary>The way from the splash to an activity, in the whole app.</summary>
internal static class SceneScreens
{
    public static IEnumerable<ListedScreen> All { get; } =
    [
        new("scene-canvas", stage => stage.Whole.Open(211)),
    ];
}
