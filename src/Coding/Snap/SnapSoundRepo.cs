/*
 * Maps sound keys to audio clips, which are fetched from the bank once, at construction, and plays
 * them as interaction sounds.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>The sounds of moving blocks about.</summary>
internal sealed class SnapSoundRepo(InteractionAudioBank bank) : ISnapSoundRepo
{
    private readonly Dictionary<string, AudioClip?> audioClips = new()
    {
        ["Grab"] = bank.GetAudioClip("ui_block_drag_from_toolbox"),
        ["Delete"] = bank.GetAudioClip("ui_block_delete"),
        ["Snap"] = bank.GetAudioClip("ui_block_connect_rev1"),
        ["Drop"] = bank.GetAudioClip("ui_block_drop_on_canvas"),
        ["EnableTrigger"] = bank.GetAudioClip("TriggerOn"),
        ["DisableTrigger"] = bank.GetAudioClip("TriggerOn"),
        ["Duplicate"] = bank.GetAudioClip("ui_duplicate"),
        ["OpenDropZone"] = null,
        ["Undo"] = bank.GetAudioClip("ui_undo"),
        ["Redo"] = bank.GetAudioClip("ui_redo"),
    };

    public void PlaySound(string key)
    {
        // A key whose clip is null, such as OpenDropZone, stays silent, but a key missing from the
        // table throws KeyNotFoundException. Without an audio engine instance nothing is played.
        if (audioClips[key] is { } clip)
            AudioPlaybackEngine.Instance?.PlayAudioClip(new AudioPlaybackOptions { audioClip = clip, AudioPlaybackCategory = AudioPlaybackCategory.Interaction });
    }
}
