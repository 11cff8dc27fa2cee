namespace Halix;

/// <summary>What the loading screen is to show.</summary>
public sealed class LoadingSceneInfo : SceneInfo;
