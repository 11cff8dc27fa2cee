namespace Halix;

/// <summary>The first picture of the app.</summary>
public class SplashScene : CScene;
