/*
 * Loads projects in two stages. LoadUnvalidatedProject reads the program, upgrades an old layout,
 * then gathers metadata, play canvas and composite blocks into a PProject; LoadProject runs
 * ProgramValidator over that result and decides whether a broken rule stops the opening. Metadata
 * that is absent or makes no sense is replaced by defaults, whereas a program that doesn't fit its
 * schema ends the load. The schemas are registered once, in the constructor, and their ids are
 * used by the later checks.
 */
using Kivo.Logger;
using Modules.Common.Json;
using Pivra;
using Programming.Palette;
using Programming.ProgramValidation;

namespace Programming.Persistence;

/// <summary>Turns a project's folder into an open project, and back. It keeps none.</summary>
public sealed partial class PersistenceManager
{
    private static readonly ILog Logger = LogManager.GetLogger<PersistenceManager>();
    private static readonly ClassWide<PersistenceManager> Shared = new(() => new PersistenceManager());

    private readonly IJsonValidator jsonValidator = new LibraryJsonValidator();
    private readonly string metaDataSchemaTitle;
    private readonly string programSchemaTitle;

    private PersistenceManager()
    {
        // AddSchema returns the id that Validate needs later to pick the schema. ReadSchema throws
        // if a resource is missing, and then no manager comes into being.
        metaDataSchemaTitle = jsonValidator.AddSchema(JsonValidationUtil.ReadSchema(JsonValidationUtil.ProjectMetadataSchema));
        programSchemaTitle = jsonValidator.AddSchema(JsonValidationUtil.ReadSchema(JsonValidationUtil.ProgramSchema));
        SoundBankSchemaTitle = jsonValidator.AddSchema(JsonValidationUtil.ReadSchema(JsonValidationUtil.SoundBankSchema));
    }

    public static PersistenceManager Instance => Shared.Value;

    internal IJsonValidator JsonValidator => jsonValidator;

    /// <summary>The id of the schema that sound banks are checked with.</summary>
    public string SoundBankSchemaTitle { get; set; }

    /// <param name="allowProjectUpgrade">Whether the files of an older project may be rewritten; otherwise it isn't opened.</param>
    /// <param name="failOnValidationError">Whether a project that breaks a rule isn't opened; otherwise the log tells of it.</param>
    /// <exception cref="ProgramValidationException">The project isn't opened.</exception>
    public PProject LoadProject(IProjectFolder folder, bool allowProjectUpgrade, bool failOnValidationError, bool failOnWarnings)
    {
        // Stands outside the try, so a failed upgrade, an unreadable file or a schema mismatch
        // reaches the caller even when failOnValidationError is false.
        var project = LoadUnvalidatedProject(folder, allowProjectUpgrade);
        try
        {
            new ProgramValidator().ValidateProject(project, out var warnings);
            // Thrown inside the try on purpose of sharing its handling: with failOnValidationError
            // false, the first catch only logs it, so failOnWarnings stops the opening only when
            // both flags are true.
            if (failOnWarnings && warnings.Count > 0)
                throw new ProgramValidationException("Warnings: " + string.Join('\n', warnings));
        }
        catch (ProgramValidationException error) when (!failOnValidationError)
        {
            Logger.Error("Program validation error: " + error.Message);
        }
        catch (Exception error) when (error is not ProgramValidationException)
        {
            // Other exceptions come from the validator itself rather than from a broken rule. They
            // are logged with their stack in either case, and go on to the caller unchanged only
            // if failOnValidationError is true.
            Logger.Error("Program validation exception: " + error.GetType().Name + ": " + error.Message + "\n" + error.StackTrace);
            if (failOnValidationError)
                throw;
        }

        return project;
    }

    /// <exception cref="ProgramValidationException">The project is outdated and can't be upgraded, or has no program.</exception>
    public PProject LoadUnvalidatedProject(IProjectFolder folder, bool allowProjectUpgrade)
    {
        var program = ProjectUpgrade.LoadProgram(folder);
        // A play canvas inside the program marks the older layout; newer projects keep it in a
        // file of its own, which is read further down. The upgrade therefore has to come before
        // that read.
        if (program.playCanvas is not null)
            Upgrade(program, folder, allowProjectUpgrade);

        // Null means absent or senseless metadata, which gets replaced. An IOException passes
        // through instead and ends the load, so a file that is merely unreadable for now is not
        // put aside.
        var metaData = ReadMetaData(folder) ?? ReplaceMetaData(folder);
        // Reads the text again after the upgrade, so the check applies to what the folder holds
        // now.
        ValidateJson(folder.ReadText(PersistenceUtil.ProgramJsonFileName, isRequired: true)!, programSchemaTitle);
        var playCanvas = LoadUnvalidatedPlayCanvas(folder);
        var compositeBlocks = ParseCompositeBlockDefs(folder) ?? [];
        // Overrules the stored value: every block becomes editable except those in the UserSound
        // category, which keep what their file says.
        foreach (var block in compositeBlocks.Where(block => block.category != Category.UserSound))
            block.editable = true;
        return new PProject(metaData, folder, program, playCanvas, compositeBlocks);
    }

    public PalettePersistenceModel? LoadPaletteFromProjectFolder(IProjectFolder folder) => LoadPaletteFromFileName(folder, PersistenceUtil.PaletteJsonFileName);

    /// <summary>None when there is no such file.</summary>
    public PalettePersistenceModel? LoadPaletteFromFileName(IProjectFolder? folder, string fileName) =>
        folder?.ReadText(fileName, isRequired: false) is { } json ? JsonParser.Parser.DeserializeJson<PalettePersistenceModel>(json) : null;

    /// <summary>None when there is none that can be read.</summary>
    public PMetaData? LoadProjectMetaData(IProjectFolder folder)
    {
        // Unlike LoadUnvalidatedProject, this turns an IOException into null and replaces nothing,
        // so the folder stays untouched.
        try
        {
            return ReadMetaData(folder);
        }
        catch (IOException error)
        {
            LogUnreadMetaData(folder, error);
            return null;
        }
    }

    /// <exception cref="ArgumentException">The text doesn't fit the schema; the log tells why.</exception>
    public void ValidateJson(string json, string schemaId)
    {
        if (jsonValidator.Validate(json, schemaId, out var messages))
            return;

        // The exception carries only the number of messages, so each one is logged before it is
        // thrown.
        foreach (var message in messages)
            Logger.Error("Error when validating program json: " + message);
        throw new ArgumentException("Invalid json file - " + messages.Count + " validation errors");
    }

    public PPlayCanvas? LoadUnvalidatedPlayCanvas(IProjectFolder folder) =>
        folder.ReadText(PersistenceUtil.PlayCanvasJsonFileName, isRequired: false) is { } json ? JsonParser.Parser.DeserializeJson<PPlayCanvas>(json) : null;

    /// <summary>None when the project has none.</summary>
    public List<PCompositeBlockDefinition>? ParseCompositeBlockDefs(IProjectFolder folder)
    {
        // Null covers both a missing folder and an empty one. If there are subfolders but none
        // holds a block, the result is an empty list instead.
        if (folder.GetSubdirectories(PersistenceUtil.CompositeBlockDefsFolderName) is not { Length: > 0 } paths)
            return null;

        var blocks = new List<PCompositeBlockDefinition>();
        // The last part of the path becomes the type name: "CompositeBlocks/abc" gives "abc".
        // Names that begin with a dot are passed over.
        foreach (var typeName in paths.Select(path => Path.GetFileName(path)).Where(name => !name.StartsWith('.')))
        {
            var blockFolder = new ProjectFolderCompositeBlockFolder(folder, typeName);
            // A folder without its JSON file costs only that block and a warning; a block file
            // that can't be parsed ends the whole call.
            if (blockFolder.FileExists(PersistenceUtil.CompositeBlockDefJsonFileName))
                blocks.Add(LoadAndParseCompositeBlockDef(typeName, blockFolder));
            else
                Logger.Warn("No block in " + blockFolder + ": saving it may have been cut off");
        }

        return blocks;
    }

    /// <exception cref="IOException">The block can't be read.</exception>
    public PCompositeBlockDefinition LoadAndParseCompositeBlockDef(string typeName, ICompositeBlockFolder folder)
    {
        var json = folder.ReadText(PersistenceUtil.CompositeBlockDefJsonFileName, isRequired: true);
        var definition = JsonParser.Parser.DeserializeJson<PCompositeBlockDefinition>(json ?? "") ?? throw new FileNotFoundException(
            $"There is no block in {folder}. The file '{PersistenceUtil.CompositeBlockDefJsonFileName}' might be missing or corrupted.",
            PersistenceUtil.CompositeBlockDefJsonFileName);
        // These members are marked JsonIgnore, so the text can't supply them and they are set
        // here. The folder also decides where the next save puts the block, through FolderNameOf.
        definition.typeName = typeName;
        definition.folder = folder;
        definition.resourceScope = new ResourceScope();
        definition.compositeBlockAudioBank = new CompositeBlockAudioBank(folder, definition);
        return definition;
    }

    /// <inheritdoc cref="LoadAndParseCompositeBlockDef"/>
    public PCompositeBlockDefinition LoadCompositeBlockDefinitionFromDisk(string typeName, string path) =>
        LoadAndParseCompositeBlockDef(typeName, new DiskCompositeBlockFolder(path));

    private static void Upgrade(PProgram program, IProjectFolder folder, bool isAllowed)
    {
        if (!isAllowed)
            throw new ProgramValidationException("Project is outdated, and auto upgrade is disabled in IZIBInterface.LoadProject");

        var upgrade = ProjectUpgrade.SplitPlayAndProgrammingCanvas(program, folder);
        // Only NewestVersion counts as success; with another status the load stops and shows the
        // upgrade's own message.
        if (upgrade.Status != Status.NewestVersion)
            throw new ProgramValidationException(upgrade.Message);
    }

    private static void LogUnreadMetaData(IProjectFolder folder, Exception error) =>
        Logger.Error("Exception when loading and parsing metadata json for project with id: " + folder.DebugName + "\n" + error);

    /// <summary>
    /// Reached when ReadMetaData gave null, so a file that still exists is one that made no sense.
    /// It is put aside only in folders that are saved in place. The new metadata lives in memory
    /// until something saves it.
    /// </summary>
    private static PMetaData ReplaceMetaData(IProjectFolder folder)
    {
        if (IsWriteable(folder) && folder.FileExists(PersistenceUtil.MetadataJsonFileName))
            PutAside(folder, PersistenceUtil.MetadataJsonFileName);

        var now = PMetaData.Timestamp();
        return new PMetaData(now, now, new ProjectOptions().DisplayName, PersistenceUtil.DefaultThumbnailName, 0);
    }

    /// <summary>None when there is none, or none that makes sense.</summary>
    /// <exception cref="IOException">It can't be read now.</exception>
    private PMetaData? ReadMetaData(IProjectFolder folder)
    {
        // Parse errors and schema violations are logged and give null, while the filter lets an
        // IOException out, because callers treat "can't be read now" differently from "makes no
        // sense".
        try
        {
            if (WholeSave.ReadText(folder, PersistenceUtil.MetadataJsonFileName) is not { } json)
                return null;
            if (jsonValidator.Validate(json, metaDataSchemaTitle, out var messages))
                return JsonParser.Parser.DeserializeJson<PMetaData>(json);

            foreach (var message in messages)
                Logger.Error("Error when validating metadata json: " + message);
        }
        catch (Exception error) when (error is not IOException)
        {
            LogUnreadMetaData(folder, error);
        }

        return null;
    }

    /// <summary>Keeps the next save from writing over a file that can't be understood, as far as the disk lets it.</summary>
    private static void PutAside(IProjectFolder folder, string name)
    {
        try
        {
            // Keeping comes before deleting: if it fails, the deletion is skipped and the file
            // stays where it was. The load goes on either way.
            folder.KeepAsUnreadable(name);
            folder.DeleteFile(name);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error($"The file '{name}' of {folder.DebugName} can be neither read nor put aside: {error.Message}");
        }
    }
}
