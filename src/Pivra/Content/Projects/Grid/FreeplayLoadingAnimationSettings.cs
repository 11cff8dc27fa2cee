namespace Halix;

/// <summary>How the tiles of the project grid leave a loading screen, or come back. Times are in seconds.</summary>
public sealed record FreeplayLoadingAnimationSettings(Curve MovementCurve, Curve TiltCurve, float Duration, float Delay);
