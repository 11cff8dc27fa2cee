/*
 * Builds a film from its text, line by line. Read creates one reader, strips comments, and passes
 * the words of a line to ReadLine, which recognises them by their shape and fills the film. Actors
 * enter the cast through Enter, and AddMoves looks them up there, so an actor's line has to stand
 * above the lines that move it. The helpers throw a FormatException without knowing where they
 * are; Read adds the film's id and the line number.
 */
using System.Globalization;
using Tool.Models;
using Tool.Models.Bricks;

namespace Tool.Films;

/// <summary>Reads the text of a film, which docs/videos.md describes.</summary>
internal sealed class FilmText
{
    public const string Extension = ".film";

    private readonly Film film;
    private readonly string content;

    private FilmText(string id, string content) => (film, this.content) = (new Film(id), content);

    /// <param name="content">The folder with the models, props, pictures and sounds that it may name.</param>
    /// <exception cref="FormatException">A line can't be read, or names what doesn't exist.</exception>
    public static Film Read(string id, string text, string content)
    {
        var reader = new FilmText(id, content);
        foreach (var (index, line) in text.Split('\n').Index())
        {
            try
            {
                // Whatever follows a "#" is dropped, in titles too. Trimming also removes the
                // carriage return of Windows line ends. Blank lines and pure comments become an
                // empty array, which ReadLine skips.
                reader.ReadLine(line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));
            }
            catch (Exception error) when (error is FormatException or ArgumentException)
            {
                // An ArgumentException arises for instance when two actors share a name. The index
                // counts from 0, lines from 1.
                throw new FormatException($"{id}, line {index + 1}: {error.Message}", error);
            }
        }

        return reader.film;
    }

    /// <summary>
    /// The parser also accepts "NaN" and "Infinity", which would spoil later arithmetic, hence the
    /// check for a finite number.
    /// </summary>
    private static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : throw new FormatException($"\"{text}\" is no number.");

    private static T Known<T>(IReadOnlyDictionary<string, T> known, string word, string kind) =>
        known.TryGetValue(word, out var value) ? value : throw new FormatException($"\"{word}\" is no {kind}. There are: {string.Join(", ", known.Keys)}.");

    /// <summary>
    /// "1..2.5" gives 1 and 2.5. A single moment gives the same number twice, which callers take to
    /// mean an instant; a written span must therefore run forward, and "2..2" is refused.
    /// </summary>
    private static (float From, float Until) Span(string text) => text.Split("..") switch
    {
        [var moment] => (Number(moment), Number(moment)),
        [var from, var until] when Number(from) < Number(until) => (Number(from), Number(until)),
        _ => throw new FormatException($"\"{text}\" is no time such as 1.5 or 1..2.5."),
    };

    private static (string Number, float Value) Setting(Actor actor, string word)
    {
        if (word.Split('=') is not [var name, var value])
            throw new FormatException($"\"{word}\" is no setting such as x=120.");

        // Called for its exception alone: a name that isn't among the actor's numbers is refused,
        // so "light" passes just for actors that have one.
        Known(actor.Numbers, name, "number of this actor");
        // Numbers are floats, so a light is stored as its index in Puppet.Lights.
        return (name, name == "light" ? Known(Puppet.Lights.Index().ToDictionary(light => light.Item, light => light.Index), value, "light") : Number(value));
    }

    private static void AddMoves(Actor actor, (float From, float Until) time, string[] words)
    {
        // "swing" and "wobble" come first because their last word is a count: in "x=120 swing 2"
        // the third case would take "2" for the name of an easing. If the last word has an "=",
        // all words are settings and the easing is Smooth.
        var (settings, ease) = words switch
        {
            [.. var first, "swing", var times] => (first, Easing.Swing((int)Number(times))),
            [.. var first, "wobble", var times] => (first, Easing.Wobble((int)Number(times))),
            [.. var first, var name] when !name.Contains('=') => (first, Known(Easing.Named, name, "easing")),
            _ => (words, Easing.Smooth),
        };
        // A light is an index, and values between two of them would name other lights. Ending the
        // move where it starts makes it jump: in a span of 1..3 the light changes at 1. Smooth is
        // forced because it reaches the target at share 1, while a swing would be back at its
        // start.
        foreach (var (number, target) in settings.Select(word => Setting(actor, word)))
            actor.Add(new(number, target, time.From, number == "light" ? time.From : time.Until, number == "light" ? Easing.Smooth : ease));
    }

    private void ReadLine(string[] words)
    {
        // Keywords are tested before the general move, which matches nearly any three words. The
        // sound case has to precede it too, or "1..2 sound purr" would look for an actor called
        // "sound".
        switch (words)
        {
            case []:
                break;
            case ["title", .. var title]:
                film.Title = string.Join(' ', title);
                break;
            case ["promoted"]:
                film.IsPromoted = true;
                break;
            case ["length", var length, "poster", var poster]:
                (film.Length, film.Poster) = (Number(length), Number(poster));
                break;
            case ["model", var name, var kind, var stage, var scale, .. var settings]:
                var model = new ModelShelf(Path.Combine(content, "models"))[kind];
                Enter(name, new Puppet(model, Known(model.Stages.ToDictionary(known => known.Name), stage, "stage"), Number(scale)), settings);
                break;
            case ["prop", var name, var colour, var kind, var scale, .. var settings]:
                var prop = new ModelShelf(Path.Combine(content, "films", "props"))[kind];
                // A prop's line names no stage, so the last one is used.
                Enter(name, new Puppet(prop, prop.Stages[^1], Number(scale)) { Colour = Known(Paint.OfBricks, colour, "colour") }, settings);
                break;
            case [("picture" or "scenery") and var kind, var name, var path, var width, .. var settings]:
                Enter(name, new Cutout(Existing($"resources/{path}.webp"), Number(width), kind == "scenery"), settings);
                break;
            case [var time, "sound", var sound, .. { Length: < 2 } volume]:
                var (from, until) = Span(time);
                // A single moment sets no end, so Until becomes the largest float and the sound
                // isn't faded. The volume is 1 unless given.
                film.Sounds.Add(new(Existing($"streaming/ZIB/SoundLibrary/{sound}.ogg"), from, until > from ? until : float.MaxValue, volume is [var given] ? Number(given) : 1));
                break;
            case [var time, var name, _, ..]:
                var span = Span(time);
                // The words from the third on are settings, perhaps with an easing behind them;
                // the discard in the pattern guarantees at least one.
                AddMoves(Known(film.Cast, name, "actor"), span, words[2..]);
                break;
            default:
                throw new FormatException("Write a move as: FROM..UNTIL ACTOR NUMBER=VALUE… [EASING]");
        }
    }

    /// <summary>
    /// Settings here overwrite the starting numbers, from which later moves depart. Add throws if
    /// the name is taken, and the order of these calls is the order of the cast.
    /// </summary>
    private void Enter(string name, Actor actor, string[] settings)
    {
        film.Cast.Add(name, actor);
        foreach (var (number, value) in settings.Select(word => Setting(actor, word)))
            actor.Numbers[number] = value;
    }

    private string Existing(string path) => File.Exists(Path.Combine(content, path)) ? Path.Combine(content, path) : throw new FormatException($"There is no file \"{path}\".");
}
