using Kivo.Logger;
using Programming.Persistence;
using Programming.ProgramValidation;

namespace Programming;

/// <summary>A block of the <see cref="BlockLibrary"/>, which is loaded when more than its name is asked for.</summary>
public sealed class LibraryBlockDefinition : IBlockDefinitionMetadataView, IDisposable
{
    private static readonly ILog Logger = LogManager.GetLogger<LibraryBlockDefinition>();

    private Uri blockDirectory;
    private ICompositeBlockDefinition? actual;

    public LibraryBlockDefinition(string typeName, Uri blockDirectory)
    {
        TypeName = typeName;
        if (!blockDirectory.AbsolutePath.EndsWith('/'))
            Logger.Error("blockDirectory is not a directory: " + blockDirectory);
        this.blockDirectory = blockDirectory.ForceToBeDirectory();
    }

    public string TypeName { get; }

    public Category Category => Category.Composite;

    public long Order => Actual.Order;

    public BlockShape Shape => Actual.Shape;

    public IReadOnlyList<string> Tags => Actual.Tags;

    public PaletteVisibilityMode PaletteVisibility => Actual.PaletteVisibility;

    public IBlockDefinition BlockDefinition => Actual;

    private ICompositeBlockDefinition Actual => actual ??= Load();

    /// <exception cref="ArgumentException">The catalogue has none of that name.</exception>
    public static LibraryBlockDefinition Named(string typeName) =>
        BlockDefinitionManager.Instance.GetLibraryBlockDefinitionMetadataView(typeName) as LibraryBlockDefinition
        ?? throw new ArgumentException("There is no library block " + typeName);

    /// <summary>A copy for the open project, which it hasn't joined yet.</summary>
    public ICompositeBlockDefinition GetAsLocalProgramBlock()
    {
        var copy = CanvasUtility.CopyCompositeBlockDefinition(Actual.SerializableBlockDefinition, addInitialBlock: false);
        ZIBInterface.Instance?.SendMessageToClient(
            MessageType.Info,
            "The block has been copied from StreamingAssets/BlockLibrary to local project folder.\n It will be persisted when navigating back to the project.");
        return BlockModelFactory.CreateCompositeBlockDefinition(copy);
    }

    /// <summary>Writes a changed record back. A block that ships with the app is first copied to the user's library.</summary>
    public void SaveToDirectory(PCompositeBlockDefinition definition)
    {
        try
        {
            var json = PersistenceManager.Instance.SerializeToJson(definition);
            if (BlockLibrary.BuiltinBlockLibraryPath.IsBaseOfPlatformSafe(blockDirectory))
                blockDirectory = CopyToUserLibrary();
            new WritableDiskCompositeBlockFolder(FilePath.FromUrl(blockDirectory).AbsoluteDiskPath)
                .SaveText(PersistenceUtil.CompositeBlockDefJsonFileName, json);
        }
        catch (Exception error)
        {
            Logger.Error("Library Composite Block couldn't be saved to directory: " + error);
        }

        definition.folder = new LocalURLCompositeBlockFolder(blockDirectory);
    }

    /// <summary>Releases what was loaded; the next use loads it anew.</summary>
    public void Dispose()
    {
        if (actual is not null and not ErroneousCompositeBlockDefinition)
            actual.SerializableBlockDefinition.resourceScope?.Dispose();
        actual = null;
    }

    private ICompositeBlockDefinition Load()
    {
        Logger.Verbose("Loading library block " + TypeName + " from " + blockDirectory + " ...");
        try
        {
            var record = PersistenceManager.Instance.LoadAndParseCompositeBlockDef(TypeName, new LocalURLCompositeBlockFolder(blockDirectory));
            // Set before the check, since the block may use itself.
            actual = BlockModelFactory.CreateCompositeBlockDefinition(record);
            new ProgramValidator().ValidateLibraryCompositeBlock(record);
            Logger.Verbose("Loaded library block; actual typename = " + actual.TypeName);
            return actual;
        }
        catch (ProgramValidationException error)
        {
            Logger.Warn("Library Composite Block validation error in " + TypeName + ". " + error.Message);
            return Replace(error);
        }
        catch (Exception error)
        {
            Logger.Warn($"Library Composite Block error in {TypeName}.\nException: {error.GetType().Name}: {error.Message}\nTrace: {error.StackTrace}");
            return Replace(error);
        }
    }

    private ErroneousCompositeBlockDefinition Replace(Exception error)
    {
        Dispose();
        return new ErroneousCompositeBlockDefinition(TypeName, error);
    }

    private Uri CopyToUserLibrary()
    {
        var target = BlockLibrary.UserBlockLibraryPath.Combine(TypeName.TrimStart('/'));
        UrlUtil.CopyDirectory(blockDirectory, target);
        ZIBInterface.Instance?.SendMessageToClient(MessageType.Info, "The block has been copied from StreamingAssets/BlockLibrary to PersistentDataPath/BlockLibrary");
        return target.ToUrl(asDirectory: true);
    }
}
