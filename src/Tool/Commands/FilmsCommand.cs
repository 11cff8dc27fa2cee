/*
 * Shoots films from their texts in the "films" folder. Run either hands one film to WriteSheet,
 * which draws moments of it on a single picture, or hands each chosen film to Write, which stores
 * the movie, a thumbnail and a JSON description side by side. Both get their film from Read and
 * open a Shooting of their own for it.
 */
using System.Text.Json;
using Tool.Films;
using Tool.Models.Rendering;

namespace Tool.Commands;

/// <summary>Makes the videos that ship, and those that the stand-in services promote.</summary>
internal sealed class FilmsCommand : IToolCommand
{
    private const int Columns = 4;
    private const int Rows = 3;

    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    public string Name => "films";

    public string Arguments => "CONTENT [IDS… | ID SHEET.png]";

    public string Summary => "shoots some films, or all, into the content folder; or draws a dozen moments of one on a sheet";

    public int Run(string[] args)
    {
        if (args is not [var content, .. var ids] || !Directory.Exists(Path.Combine(content, "films")))
            throw new ArgumentException("Name the content folder.");

        // Two words are a film and a sheet only if the second ends in ".png", in small letters;
        // otherwise both are taken as ids of films.
        if (ids is [var one, var sheet] && Path.GetExtension(sheet) == ".png")
        {
            WriteSheet(Read(content, one), sheet);
            return 0;
        }

        var all = Directory.GetFiles(Path.Combine(content, "films"), "*" + FilmText.Extension).Select(file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal);
        // ToList reads all texts before the first film is shot, so a missing or faulty one stops
        // the command before any file is written.
        foreach (var film in (ids is [] ? all : ids.AsEnumerable()).Select(id => Read(content, id)).ToList())
            Write(film, content);
        return 0;
    }

    /// <summary>
    /// The "is var file" always matches; it only gives the path a name, for use in the test, the
    /// reading and the error.
    /// </summary>
    private static Film Read(string content, string id) => Path.Combine(content, "films", id + FilmText.Extension) is var file && File.Exists(file)
        ? FilmText.Read(id, File.ReadAllText(file), content)
        : throw new ArgumentException($"There is no film \"{file}\".");

    private static void Write(Film film, string content)
    {
        using var shooting = new Shooting(film);
        var movie = shooting.Movie(out var grain);
        // The path has no extension yet: the three files differ only in what is added to it.
        // Promoted films go to another folder than the building tips.
        var path = Path.Combine(Directory.CreateDirectory(Path.Combine(content, film.IsPromoted ? "simulated/videos" : "streaming/Videos/Hints")).FullName, film.Id);
        File.WriteAllBytes(path + ".mp4", movie);
        File.WriteAllBytes(path + ".jpg", shooting.Thumbnail());
        // The names of these properties become the keys in the JSON, so renaming one changes the
        // file.
        var video = new
        {
            film.Id,
            film.Title,
            Key = film.Id,
            Type = film.IsPromoted ? "trailer" : "building tips",
            ImageLargeProcessed = (film.IsPromoted ? "" : "Videos/Hints/") + film.Id + ".jpg",
            LengthInSeconds = $"{(int)film.Length}",
        };
        File.WriteAllText(path + ".json", JsonSerializer.Serialize(new { Video = video }, Indented) + "\n");
        Console.WriteLine($"{film.Id}: {movie.Length / 1000} kB, grain {grain}");
    }

    private static void WriteSheet(Film film, string file)
    {
        using var shooting = new Shooting(film);
        using var sheet = Bitmaps.Drawn(Columns * Film.Width, Rows * Film.Height, canvas =>
        {
            for (var i = 0; i < Columns * Rows; i++)
            {
                // Each still is taken from the middle of its share of the film, so neither the
                // very first nor the very last moment is shown. With a length of 24 the times are
                // 1, 3, 5 and so on to 23. Cells fill row by row: number 5 is in column 1 of row
                // 1, counted from 0.
                var (time, left, top) = (film.Length * (i + 0.5f) / (Columns * Rows), i % Columns * Film.Width, i / Columns * Film.Height);
                using var still = shooting.Still(time);
                // The scale undoes the still's pixels per unit, so that it fills one cell of the
                // film's width and height.
                canvas.Put(still, left, top, 1 / Film.PixelsPerUnit);
                canvas.Write(FormattableString.Invariant($"{time:F1}"), left + 10, top + 30, 26);
            }
        });
        sheet.Save(file);
    }
}
