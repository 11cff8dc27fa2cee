using Halix;

namespace Pivra.Audio;

public static class AudioBlueprints
{
    /// <summary>The app's first scene makes one of it.</summary>
    public const string AudioManagerPath = "Audio/AudioManager";

    public static Blueprints List() => new()
    {
        Templates =
        {
            [AudioManagerPath] = AudioManagerTemplate.Build,
        },
    };
}
