using Tutorial;

namespace Halix;

/// <summary>Base of the steps that are about one block.</summary>
public abstract class TutorialSingleBlockStep : TutorialStep
{
    /// <summary>As the palette names it; empty where the action names none.</summary>
    protected string BlockType { get; private set; } = "";

    protected int StripId { get; private set; }

    protected override void Setup()
    {
        var block = ((TutorialSingleBlockAction)Action).Block;
        (BlockType, StripId) = (Controller.GetUsableBlockTypeName(block?.BlockType ?? ""), block?.StripId ?? TutorialBlock.NoStrip);
    }

    /// <summary>The id of the action's block. The step is skipped where the child hasn't put it on this canvas.</summary>
    protected string? RequireBlock() => RequireBlock(BlockType, StripId);

    /// <inheritdoc cref="RequireBlock()"/>
    protected string? RequireBlock(string type, int stripId)
    {
        if (Tracked.GetBlockIdFromTypeAndStripId(type, stripId) is { } id && TutorialUtility.ExistsOnCanvas(id))
            return id;

        Skip($"the child has put no '{type}' into strip {stripId}.");
        return null;
    }

    /// <summary>Covers the rest of the palette. The step is skipped where that couldn't be given the block.</summary>
    protected bool SingleOutInPalette(string name)
    {
        if (TutorialUtility.FindBlockRectTransformInPalette(name) is not { } entry)
        {
            Skip($"the palette can't offer '{name}'.");
            return false;
        }

        Panel.BlockPaletteExcept(entry);
        return true;
    }
}
