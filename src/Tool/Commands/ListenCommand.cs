/*
 * Reads the sound files of each group from the content folder, measures them and prints a table
 * per group. Faults are gathered over all groups and printed at the end, where they also decide
 * the exit code. With a second argument, each group gets a picture of its spectrograms as well.
 */
using Tool.Art;
using Tool.Sounds;
using Tool.Sounds.Measuring;
using Tool.Sounds.Synthesis;

namespace Tool.Commands;

/// <summary>Measures the sound files as they ship, and fails when one has a fault.</summary>
internal sealed class ListenCommand : IToolCommand
{
    public string Name => "listen";

    public string Arguments => "CONTENT [SHEETS]";

    public string Summary => "checks loudness, peaks, clicks and tuning of all sounds, and draws their spectrograms into a folder";

    public int Run(string[] args)
    {
        if (args is not ([_] or [_, _]))
            throw new ArgumentException($"Write: {Name} {Arguments}");

        var faults = new List<string>();
        foreach (var group in Repertoire.Groups)
        {
            var name = Path.GetFileName(group.Folder);
            // ConvertAll reads and measures the whole group at once, so a missing file raises its
            // error before the heading of that group is printed.
            var sounds = Array.ConvertAll(group.Sounds, sound => new Measurement(group, sound, Read(Path.Combine(args[0], group.PathOf(sound)))));
            Console.WriteLine($"{name,-32}{Measurement.Heading}");
            foreach (var sound in sounds)
                Console.WriteLine($"  {sound.Name,-30}{sound}");

            faults.AddRange(sounds.SelectMany(sound => sound.Faults));
            // The sheet is drawn whether or not there are faults. It is named after the last part
            // of the group's folder.
            if (args is [_, var sheets])
                new ArtFile(name + ".png", SpectrogramSheet.Draw(sounds)).WriteInto(sheets);
        }

        // Faults go to the error stream, apart from the tables, so that either can be redirected
        // alone.
        faults.ForEach(Console.Error.WriteLine);
        return faults.Count == 0 ? 0 : 1;
    }

    private static Wave[] Read(string path) => File.Exists(path) ? OggFile.Read(path) : throw new ArgumentException($"{path} is missing. Run compose first.");
}
