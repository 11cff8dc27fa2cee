namespace Halix;

public static class AudioClipEntryExtensions
{
    /// <summary>Whether both hold clips of the same names in the same order.</summary>
    public static bool IsEqual(this IReadOnlyList<AudioClip> clips, IReadOnlyList<AudioClip> compareTo) =>
        clips.Select(clip => clip.Name).SequenceEqual(compareTo.Select(clip => clip.Name));
}
