/*
 * Turns the values of effects into values of the mixer, for one numbered channel at a time. The
 * channels are found once, by the names of their mixer groups, and a mixer value is addressed by
 * its parameter's name followed by the channel's number. Apart from that, it silences the master
 * volume and puts it back.
 */
using System.Globalization;
using Kivo.Logger;

namespace Programming;

/// <summary>The effect channels of programs, and the master volume that a preview silences.</summary>
internal sealed class GlobalFilters : SoundFilters
{
    internal const string mixerBaseName = "AllFX";
    internal const string exposedMasterVolumeName = "master_volume";

    private static readonly ILog Logger = LogManager.GetLogger<GlobalFilters>();

    private Dictionary<int, AudioMixerGroup>? mixerGroups;
    private float originalMasterVolume;
    private bool muted;

    public AudioMixerGroup NoFxMixerGroup => field ??= AudioMixer.FindMatchingGroups("NoFX")[0];

    public AudioMixerGroup DefaultMixerGroup => MixerGroups[0];

    private AudioMixer MasterMixer => field ??= AudioMixer.FindMatchingGroups("Master")[0].Mixer;

    /// <summary>
    /// A group named AllFX3 becomes channel 3. A name that leaves no number, or a number that
    /// occurs twice, throws at the first use.
    /// </summary>
    private Dictionary<int, AudioMixerGroup> MixerGroups => mixerGroups ??= AudioMixer.FindMatchingGroups(mixerBaseName)
        .ToDictionary(group => int.Parse(group.Name.Replace(mixerBaseName, ""), CultureInfo.InvariantCulture));

    /// <summary>None, with an error in the log, for a channel that doesn't exist.</summary>
    public AudioMixerGroup? GetMixerGroupForChannel(int channel)
    {
        if (!MixerGroups.TryGetValue(channel, out var group))
            Logger.Error("No mixer group for channel: " + channel + " max channel number is: " + MixerGroups.Keys.Max());
        return group;
    }

    public override void SetFilterState(PivraAudioFilter filter, float value, int channel)
    {
        foreach (var parameter in filter.parameters)
            AudioMixer.SetFloat(NameOnChannel(parameter.name, channel), parameter.OutputFor(value));
    }

    /// <summary>The channel's volume stays.</summary>
    public override void UseDefaults(int channel)
    {
        // For a parameter that is eased and has no curve, 0.5 gives 0.5 * 0.5 * (3 - 1) = 0.5, the
        // middle between its min and max.
        SetFilterState("Pitch", 0.5f, channel);
        SetFilterState("Distortion", 0, channel);
        SetFilterState("Echo", 0, channel);
    }

    public void UseNoEffectOnAllChannels()
    {
        foreach (var channel in MixerGroups.Keys)
            UseDefaults(channel);
    }

    public void UseFullVolumeOnAllChannels()
    {
        // The 0 is the effect's value, not a loudness: a parameter that is eased and has no curve
        // yields its min.
        foreach (var channel in MixerGroups.Keys)
            SetFilterState("Volume", 0, channel);
    }

    public void MuteAudioMixers()
    {
        // A second call would otherwise store the silenced level as the one to return to.
        if (muted)
            return;

        originalMasterVolume = MasterMixer.GetFloat(exposedMasterVolumeName) ?? 0;
        MasterMixer.SetFloat(exposedMasterVolumeName, AudioMixerGroup.SilentDecibels);
        muted = true;
    }

    public void UnmuteAudioMixers()
    {
        MasterMixer.SetFloat(exposedMasterVolumeName, originalMasterVolume);
        muted = false;
    }

    /// <summary>Some cultures write another minus sign.</summary>
    internal static string NameOnChannel(string name, int channel) => string.Create(CultureInfo.InvariantCulture, $"{name}{channel}");
}
