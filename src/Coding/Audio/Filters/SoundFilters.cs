/*
 * Finds a filter by name and passes it to the overload that takes a filter. That overload and
 * UseDefaults do nothing here; a subclass that drives a mixer overrides them.
 */
namespace Programming;

/// <summary>Filters of a mixer, by name.</summary>
internal class SoundFilters : Component
{
    [Authored]
    public AudioMixer AudioMixer { get; set; } = null!;

    [Authored]
    public PivraAudioFilter[] AudioFilters { get; set; } = [];

    public bool GetFilter(string? effectName, out PivraAudioFilter filter)
    {
        foreach (var candidate in AudioFilters)
        {
            if (candidate.effectName != effectName)
                continue;
            filter = candidate;
            return true;
        }

        // Its parameters are null, so the filter may be used only when the result is true.
        filter = default;
        return false;
    }

    /// <summary>Does nothing when there is no filter of that name.</summary>
    public void SetFilterState(string name, float value, int channel)
    {
        if (GetFilter(name, out var filter))
            SetFilterState(filter, value, channel);
    }

    public virtual void SetFilterState(PivraAudioFilter filter, float value, int channel)
    {
    }

    public virtual void UseDefaults(int channel)
    {
    }
}
