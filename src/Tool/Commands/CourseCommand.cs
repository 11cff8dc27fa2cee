/*
 * Turns the course texts in a content folder into JSON records and pictures. Run picks the
 * courses, has Measure work out the records in an app that runs on a temporary copy, and draws the
 * pictures in memory. Replace touches the real content only after that, so a text that fails on
 * the way leaves it as it was.
 */
using Engine.Files;
using Engine.Objects;
using Newtonsoft.Json.Linq;
using Pivra;
using Tool.Course;
using Tool.Models;
using Tool.Models.Rendering;

namespace Tool.Commands;

internal sealed class CourseCommand : IToolCommand
{
    public string Name => "course";

    public string Arguments => "CONTENT [MODELS…]";

    public string Summary => "makes themes, activities, model blocks and their pictures of the texts in the folder \"course\"";

    public int Run(string[] args)
    {
        if (args is not [var content, .. var names] || !Directory.Exists(Path.Combine(content, "course")))
            throw new ArgumentException("Name the content folder.");

        // Without names each folder is taken. With names, a folder counts when its own name is
        // among them, in upper or lower case; a name that fits no folder is passed over as long as
        // another fits.
        var courses = Directory.GetDirectories(Path.Combine(content, "course"))
            .Where(folder => names is [] || names.Contains(Path.GetFileName(folder), StringComparer.OrdinalIgnoreCase))
            .Select(folder => new ModelCourse(folder))
            .ToList();
        if (courses is [])
            throw new ArgumentException("The course has no folder for such a model.");

        var records = Measure(content, courses);
        // ToList draws all pictures now, so an error in drawing comes before Replace deletes
        // anything.
        var pictures = courses.SelectMany(course => course.Pictures).Select(picture => (picture.Path, Bitmap: Scene.Draw(picture.Drawing, content))).ToList();

        Replace(content, courses, records);
        // Saved after Replace, which deletes the courses' own folders and would take along
        // pictures already put there.
        pictures.ForEach(picture => picture.Bitmap.Save(Path.Combine(content, picture.Path)));
        return 0;
    }

    /// <summary>In an app whose block library is what the texts say now. It gets a copy of the libraries, so that a fault in a text changes no content.</summary>
    internal static List<(string Path, JToken Json)> Measure(string content, List<ModelCourse> courses)
    {
        var models = new ModelShelf(Path.Combine(content, "models"));
        // Moves are checked against the shelf of models before the copy is made and the app is
        // started, which take longer.
        courses.ForEach(course => course.CheckMoves(models));

        var data = Directory.CreateTempSubdirectory("course-");
        try
        {
            var trial = Path.Combine(data.FullName, "content");
            Copy("streaming/ZIB", content, trial);
            // The app must find the rough blocks in its library when it starts, so they are put
            // into the copy first.
            Replace(trial, courses, courses.SelectMany(course => course.RoughBlocks));
            var folders = new Folders(data.FullName, data.FullName, Path.Combine(trial, "streaming"));
            using var app = new RunningApp(world: World.CreateStepped(new WorldSetup { Resources = AppResources.Load(), Folders = folders }));
            // The spread collects all records while the app still runs. A lazy sequence would be
            // read only after the app and its folder are gone.
            return [.. courses.SelectMany(course => course.Records)];
        }
        finally
        {
            // The app is disposed when the try block is left, before this line deletes the folder
            // that it reads from.
            data.Delete(recursive: true);
        }
    }

    /// <summary>From one content folder to the same place in another.</summary>
    internal static void Copy(string folder, string from, string to)
    {
        foreach (var file in Directory.GetFiles(Path.Combine(from, folder), "*", SearchOption.AllDirectories))
        {
            // The path is taken relative to the root, not to the folder, so "streaming/ZIB/a"
            // lands in "streaming/ZIB/a" of the other root. File.Copy raises an error if that file
            // exists already, so the target must be fresh.
            var copy = new FileInfo(Path.Combine(to, Path.GetRelativePath(from, file)));
            copy.Directory!.Create();
            File.Copy(file, copy.FullName);
        }
    }

    private static void Replace(string content, List<ModelCourse> courses, IEnumerable<(string Path, JToken Json)> files)
    {
        // Own folders go as a whole, so that files which the texts no longer yield don't stay
        // behind. Folders that don't exist yet are skipped.
        foreach (var folder in courses.SelectMany(course => course.OwnFolders).Select(own => Path.Combine(content, own)).Where(Directory.Exists))
            Directory.Delete(folder, recursive: true);
        foreach (var (path, json) in files)
            SafeFile.Write(Path.Combine(content, path), json.ToString().ReplaceLineEndings("\n") + "\n");
    }
}
