using Kivo.Logger;

namespace Programming;

/// <summary>The voices that a recording can be played with.</summary>
internal sealed class UserRecordedSoundFilters : SoundFilters
{
    private const string NoFilter = "NoFilter";

    private static readonly ILog Logger = LogManager.GetLogger<UserRecordedSoundFilters>();

    /// <summary>How fast a voice filter plays; 1 when there is no such filter.</summary>
    public float GetPitch(string? filterName) => GetFilter(filterName, out var filter) ? filter.audioSourcePitch : 1;

    /// <param name="filterName">Empty or none for the plain voice.</param>
    /// <returns>Whether there is such a filter.</returns>
    public bool SetFilterProperties(AudioSource source, string? filterName, AudioMixerGroup? fallbackMixerGroup)
    {
        if (GetFilter(string.IsNullOrEmpty(filterName) ? NoFilter : filterName, out var filter))
        {
            (source.OutputGroup, source.Pitch) = (filter.mixerGroup, filter.audioSourcePitch);
            return true;
        }

        Logger.Error("User Recorded Sound filter not found: " + filterName);
        (source.OutputGroup, source.Pitch) = (fallbackMixerGroup, 1);
        return false;
    }
}
