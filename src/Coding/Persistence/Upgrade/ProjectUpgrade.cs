/*
 * Takes a play canvas inside the loaded program as the mark of the older layout. IsProjectOutdated
 * only reports it, while UpgradeProject loads the program and hands it to
 * SplitPlayAndProgrammingCanvas, which writes both files. A program that can't be loaded raises an
 * exception, but a failure while splitting comes back as a status.
 */
using Kivo.Logger;
using Programming.ProgramValidation;

namespace Programming.Persistence;

/// <summary>Moves the play canvas of older projects from "program.json" into a file of its own.</summary>
public static class ProjectUpgrade
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(ProjectUpgrade));

    /// <exception cref="ProgramValidationException">There is no program.</exception>
    public static ProjectUpgradeResponse IsProjectOutdated(IProjectFolder folder) => LoadProgram(folder).playCanvas is null
        ? new(Status.NewestVersion, "Does not need migration", folder)
        : new(
            Status.OutdatedVersion,
            "The project has embedded play canvas. use the IZIBInterface.UpgradeProject to upgrade the project to the new format, or you can upgrade your programs in the ZIB configuration window. (Window => ZIB => Configuration)",
            folder);

    /// <summary>Writes whatever the folder's save strategy is.</summary>
    /// <inheritdoc cref="IsProjectOutdated"/>
    public static ProjectUpgradeResponse UpgradeProject(IProjectFolder folder) => SplitPlayAndProgrammingCanvas(LoadProgram(folder), folder);

    /// <inheritdoc cref="IsProjectOutdated"/>
    public static PProgram LoadProgram(IProjectFolder folder)
    {
        // Comes before the read, so that the text below is what Finish leaves in the folder.
        WholeSave.Finish(folder);
        return JsonParser.Parser.DeserializeJson<PProgram>(folder.ReadText(PersistenceUtil.ProgramJsonFileName, isRequired: true) ?? "")
            ?? throw new ProgramValidationException("Unable to load program from disk. The file 'program.json' might be missing or corrupted.");
    }

    public static ProjectUpgradeResponse SplitPlayAndProgrammingCanvas(PProgram program, IProjectFolder folder)
    {
        // Without an embedded canvas nothing is written, so upgrading a second time changes no
        // file.
        if (program.playCanvas is null)
            return new(Status.NewestVersion, "No need to split playcanvs into seperae file", folder);

        try
        {
            // The canvas gets its own file before "program.json" is rewritten without it. If this
            // save throws, "program.json" has not been touched yet.
            folder.SaveText(PersistenceUtil.PlayCanvasJsonFileName, JsonParser.Parser.SerializeToJson(program.playCanvas));
            program.playCanvas = null;
            // Has to precede the save: preferredStartupCanvas is never serialized, so an older
            // file's choice would be lost. Programming, for example, is written as the list
            // Programming, Palette.
            program.ConvertPreferredStartupCanvas();
            folder.SaveText(PersistenceUtil.ProgramJsonFileName, JsonParser.Parser.SerializeToJson(program));
            return new(Status.NewestVersion, "Successful splitting play canvas into seperate file", folder);
        }
        catch (Exception error)
        {
            // Callers must look at the status, as nothing is thrown from here.
            var message = "Error while migrating the project: " + error.Message;
            Logger.Error(message);
            return new(Status.FailedToUpgrade, message, folder);
        }
    }
}
