using System.Numerics;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>Makes the records of new composite blocks, for the open project, and hides things on the canvas.</summary>
public static class CanvasUtility
{
    public const string HiddenTag = "ZIBHidden";
    public const string DefaultTag = "Untagged";

    /// <summary>Where the first strip of a new canvas stands.</summary>
    public static Vector2 InitialBlockPosition { get; } = new(-4, 2);

    public static long UnixTimestamp() => (long)(App.Now.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds;

    public static PCompositeBlockDefinition CreateCompositeBlockDefinition(
        BlockType blockType, Category category, bool addInitialBlock, BlockShape? shape, PDataType? outputType, ValueFlavour? outputFlavour)
    {
        var record = CreateRecord(blockType, category, "New Model Block");
        (record.shape, record.outputType, record.outputFlavour, record.editable) = (shape, outputType, outputFlavour, true);
        if (addInitialBlock)
            AddInitialBlock(record.canvas, blockType);
        return record;
    }

    /// <summary>It has no shape of its own: as a choice, <see cref="BlockShape.Regular"/> would end its strip.</summary>
    public static PCompositeBlockDefinition CreateCompositeSoundBlockDefinition()
    {
        var record = CreateRecord(BlockType.Instruction, Category.UserSound, "Recorded sound");
        AddSoundPlaybackBlocks(record.canvas, record.compositeBlockAudioBank!.DefaultSoundIndex);
        return record;
    }

    public static PCompositeBlockDefinition CopyCompositeBlockDefinition(PCompositeBlockDefinition toCopy, bool addInitialBlock)
    {
        var record = new PCompositeBlockDefinition(
            toCopy.blockType,
            toCopy.category,
            toCopy.order,
            toCopy.displayName + "-copy",
            toCopy.iconFilePath,
            toCopy.parameters,
            toCopy.outputType,
            toCopy.outputFlavour,
            operation: null,
            toCopy.colorName,
            toCopy.shape,
            toCopy.numberOfInnerSequences,
            toCopy.editable);
        Furnish(record, new PCanvas(toCopy.canvas));
        if (addInitialBlock)
            AddInitialBlock(record.canvas, record.blockType);
        return record;
    }

    public static void AddSoundPlaybackBlocks(PCanvas canvas, int soundIndex) =>
        AddStrip(canvas, new PInstruction("Start", null), new PInstruction("PlaySoundWithEffects", [soundIndex]));

    /// <summary>A reporter begins with none.</summary>
    public static void AddInitialBlock(PCanvas canvas, BlockType blockType)
    {
        if (blockType != BlockType.Reporter)
            AddInitialBlock(canvas, InitialBlockForType(blockType));
    }

    public static void AddInitialBlock(PCanvas canvas, string blockID) => AddStrip(canvas, new PInstruction(blockID, null));

    public static string InitialBlockForType(BlockType blockType) => blockType switch
    {
        BlockType.Instruction => "Start",
        BlockType.Trigger => "StartOnTrue",
        _ => throw new ArgumentException(blockType.ToString()),
    };

    /// <summary>Hides or shows an object. A hidden one leaves no ghost when its block is about to snap.</summary>
    public static void HideOnCanvas(EngineObject target, bool hide)
    {
        target.SetActive(!hide);
        SetTagRecursively(target.Transform, hide ? HiddenTag : DefaultTag);
    }

    /// <summary>Tags an object and those directly below it, and no others.</summary>
    public static void SetTagRecursively(Transform place, string tag)
    {
        place.Object.Tag = tag;
        foreach (var child in place.Children)
            child.Object.Tag = tag;
    }

    private static PCompositeBlockDefinition CreateRecord(BlockType blockType, Category category, string displayName)
    {
        var record = new PCompositeBlockDefinition(
            blockType, category, UnixTimestamp(), displayName, IconLibrary.Instance.RandomIconName(), [], operation: null, shape: null, nInners: 0, editable: false);
        Furnish(record, new PCanvas());
        return record;
    }

    private static void Furnish(PCompositeBlockDefinition record, PCanvas canvas)
    {
        record.canvas = canvas;
        record.folder = new ProjectFolderCompositeBlockFolder(CanvasHandler.Instance.ProjectLocation, record.typeName!);
        record.resourceScope = new ResourceScope();
        record.compositeBlockAudioBank = new CompositeBlockAudioBank(record.folder, record);
    }

    /// <summary>Into a new list, since a copied canvas shares the old one with its original.</summary>
    private static void AddStrip(PCanvas canvas, params PInstruction[] instructions) =>
        canvas.positionedSequences = [.. canvas.positionedSequences, new(new PSequence { instructions = [.. instructions] }, InitialBlockPosition)];
}
