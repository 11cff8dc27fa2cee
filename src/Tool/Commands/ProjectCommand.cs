/*
 * Loads a project with upgrading allowed and saves it back, within a running app that the
 * persistence code works in. Success is one line with the project's name; an error is one line on
 * the error stream and exit code 1.
 */
using Programming;
using Programming.Persistence;

namespace Tool.Commands;

internal sealed class ProjectCommand : IToolCommand
{
    public string Name => "project";

    public string Arguments => "FOLDER";

    public string Summary => "checks a project, brings its files up to date and writes them anew";

    public int Run(string[] args)
    {
        if (args is not [var path])
            throw new ArgumentException("Name the folder of one project.");

        using var app = new RunningApp();
        try
        {
            var folder = new ProjectFolder(Path.GetFullPath(path), SaveStrategy.NormalSave);
            // Errors of validation make the loading fail, so such a project never gets to the save
            // below. Warnings alone don't stop it.
            var project = PersistenceManager.Instance.LoadProject(folder, allowProjectUpgrade: true, failOnValidationError: true, failOnWarnings: false);
            PersistenceManager.Instance.SaveProjectToDisk(project, evenIfReadOnly: false);
            Console.WriteLine($"{project.metaData!.name}: all is well");
            return 0;
        }
        catch (Exception error)
        {
            Console.Error.WriteLine($"{path}: {error.Message.ReplaceLineEndings(" ")}");
            return 1;
        }
    }
}
