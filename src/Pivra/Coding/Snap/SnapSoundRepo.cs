/*
 * Plays the clip that a fixed table assigns to a sound key.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>The sounds of moving blocks about.</summary>
public sealed class SnapSoundRepo : ISnapSoundRepo
{
    private static readonly Dictionary<string, string?> AudioClips = new()
    {
        ["Grab"] = "ui_block_drag_from_toolbox",
        ["Delete"] = "ui_block_delete",
        ["Snap"] = "ui_block_connect_rev1",
        ["Drop"] = "ui_block_drop_on_canvas",
        ["EnableTrigger"] = "TriggerOn",
        ["DisableTrigger"] = "TriggerOn",
        ["Duplicate"] = "ui_duplicate",
        ["OpenDropZone"] = null,
        ["Undo"] = "ui_undo",
        ["Redo"] = "ui_redo",
    };

    public void PlaySound(string key)
    {
        // A null entry such as "OpenDropZone" is silent, while a key missing from the table throws
        // KeyNotFoundException, so a new key needs an entry first. Without an audio bank nothing
        // plays.
        if (AudioClips[key] is { } clip)
            InteractionAudioBank.Instance?.PlayNow(clip);
    }
}
