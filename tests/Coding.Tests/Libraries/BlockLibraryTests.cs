/*
 * Checks how composite blocks are found on disk, survive errors and are saved again. Write puts a
 * block with a single instruction into the user's library, Reload hands the listed blocks to
 * BlockDefinitionManager, and Find asks it for a definition by type name.
 */
using Coding.Tests.Model;
using Engine.Files;
using Programming;
using Programming.ProgramValidation;

namespace Coding.Tests.Libraries;

public sealed class BlockLibraryTests : ProgramTest
{
    private readonly string userLibrary;

    public BlockLibraryTests() => userLibrary = BlockLibrary.UserBlockLibraryPath.AbsoluteDiskPath;

    [Fact]
    public void A_folder_with_a_block_is_named_by_its_path()
    {
        Write("", "Start");
        Write("A b", "Start");
        Write("A b/inner", "Start");
        Write("Moves/100%", "Start");

        var names = BlockLibrary.LoadBlockList().Select(block => block.TypeName);

        // The user's blocks come first, and only they are compared because others may follow. The
        // block in the library's root is left out, as is one inside another block's folder.
        Assert.Equal(["/A b", "/Moves/100%"], names.Take(2));
        Assert.DoesNotContain("", names);
        Assert.DoesNotContain("/A b/inner", names);
    }

    [Fact]
    public void A_broken_block_hurts_nobody_else()
    {
        Write("Broken", "Nothing");
        // This block contains itself by name, which must not keep it from loading as a normal
        // definition.
        Write("Selfish", "/Selfish");
        Reload();

        // A block with an unknown instruction keeps its name and carries the exception, but asking
        // for its parameters throws.
        var broken = Assert.IsType<ErroneousCompositeBlockDefinition>(Find("/Broken"));
        Assert.IsType<ProgramValidationException>(broken.Exception);
        Assert.Throws<NotImplementedException>(() => broken.ParameterDefinitions);
        Assert.IsType<CompositeInstructionDefinition>(Find("/Selfish"));
        BlockDefinitionManager.Instance.ClearLibraryBlocks();

        // No Reload follows, so after the clearing Find has to come upon the repaired file by
        // itself.
        Write("Broken", "Start");
        Assert.IsType<CompositeInstructionDefinition>(Find("/Broken"));
    }

    [Fact]
    public void A_changed_block_of_the_app_moves_to_the_users_library()
    {
        const string name = "/Lights/Blink";
        var view = (LibraryBlockDefinition)BlockDefinitionManager.Instance.GetLibraryBlockDefinitionMetadataView(name)!;
        var record = ((ICompositeBlockDefinition)view.BlockDefinition).SerializableBlockDefinition;

        record.displayName = "First";
        view.SaveToDirectory(record);
        // The second save goes through the same view, so it must replace the copy made by the
        // first.
        record.displayName = "Second";
        view.SaveToDirectory(record);

        // The type name stays the same, so after a reload the user's copy is found in place of the
        // app's block.
        Assert.Equal(name, record.typeName);
        Reload();
        Assert.Equal("Second", ((ICompositeBlockDefinition)Find(name)!).SerializableBlockDefinition.displayName);
    }

    private static void Reload() => BlockDefinitionManager.Instance.SetLibraryBlockSet(BlockLibrary.LoadBlockList());

    private static IBlockDefinition? Find(string typeName) => BlockDefinitionManager.Instance.GetBlockDefinition(typeName);

    /// <summary>
    /// With two dollar signs only doubled braces are filled in, so the single braces of the JSON
    /// stay as they are.
    /// </summary>
    private void Write(string folder, string operation) => SafeFile.Write(
        Path.Combine(userLibrary, folder, "compositeBlock.json"),
        $$"""{ "canvas": { "positionedSequences": [{ "PositionedObject": { "instructions": [{ "operation": "{{operation}}" }] } }] } }""");
}
