namespace Halix;

/// <summary>The sounds of the robot arm, for its clip to call.</summary>
public sealed class LobbyBackgroundAudio : Component
{
    public void PlayRobotArm1() => Play(EAudioClip.Robot1);

    public void PlayRobotArm2() => Play(EAudioClip.Robot2);

    public void PlayRobotArm3() => Play(EAudioClip.Robot3);

    public void PlayRobotArm4() => Play(EAudioClip.Robot4);

    public void PlayRobotArm5() => Play(EAudioClip.Robot5);

    private static void Play(EAudioClip clip) => AudioManager.Instance?.PlaySfx(clip);
}
