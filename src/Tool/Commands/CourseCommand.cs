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

        var courses = Directory.GetDirectories(Path.Combine(content, "course"))
            .Where(folder => names is [] || names.Contains(Path.GetFileName(folder), StringComparer.OrdinalIgnoreCase))
            .Select(folder => new ModelCourse(folder))
            .ToList();
        if (courses is [])
            throw new ArgumentException("The course has no folder for such a model.");

        Write(content, courses.SelectMany(course => course.RoughBlocks));
        var records = Measure(content, courses);
        var pictures = courses.SelectMany(course => course.Pictures).Select(picture => (picture.Path, Bitmap: Scene.Draw(picture.Drawing, content))).ToList();

        foreach (var folder in courses.SelectMany(course => course.OwnFolders).Select(own => Path.Combine(content, own)).Where(Directory.Exists))
            Directory.Delete(folder, recursive: true);
        Write(content, records);
        pictures.ForEach(picture => picture.Bitmap.Save(Path.Combine(content, picture.Path)));
        return 0;
    }

    /// <summary>In an app that reads its block library from this content folder, not from what was last built.</summary>
    internal static List<(string Path, JToken Json)> Measure(string content, List<ModelCourse> courses)
    {
        var models = new ModelShelf(Path.Combine(content, "models"));
        courses.ForEach(course => course.CheckMoves(models));

        var data = Directory.CreateTempSubdirectory("course-");
        try
        {
            var folders = new Folders(data.FullName, data.FullName, Path.GetFullPath(Path.Combine(content, "streaming")));
            using var app = new RunningApp(world: World.CreateStepped(new WorldSetup { Resources = AppResources.Load(), Folders = folders }));
            return [.. courses.SelectMany(course => course.Records)];
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    private static void Write(string content, IEnumerable<(string Path, JToken Json)> files)
    {
        foreach (var (path, json) in files)
            SafeFile.Write(Path.Combine(content, path), json.ToString().ReplaceLineEndings("\n") + "\n");
    }
}
