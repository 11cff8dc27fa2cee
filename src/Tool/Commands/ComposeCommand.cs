/*
 * Writes the repertoire's other files and then the sounds of each group into the content folder,
 * each sound mastered and encoded as Ogg just before it is written.
 */
using Tool.Art;
using Tool.Sounds;

namespace Tool.Commands;

/// <summary>Makes the files of all sounds and music, with their lists and pictures.</summary>
internal sealed class ComposeCommand : IToolCommand
{
    public string Name => "compose";

    public string Arguments => "CONTENT [WORD]";

    public string Summary => "makes the sounds and the music in the content folder, or those with a word in their path";

    public int Run(string[] args)
    {
        if (args is not ([_] or [_, _]))
            throw new ArgumentException($"Write: {Name} {Arguments}");

        var (content, word) = (args[0], args.ElementAtOrDefault(1) ?? "");
        // These are written whatever the word is; the word narrows only the sounds below.
        foreach (var file in Repertoire.OtherFiles)
            file.WriteInto(content);

        foreach (var group in Repertoire.Groups)
        {
            // Without a word the filter is "", which each path contains, so all sounds are made.
            // The comparison heeds upper and lower case.
            foreach (var sound in group.Sounds.Where(sound => group.PathOf(sound).Contains(word, StringComparison.Ordinal)))
                new ArtFile(group.PathOf(sound), OggFile.Encode(group.Master(sound))).WriteInto(content);
        }

        return 0;
    }
}
