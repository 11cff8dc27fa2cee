using Modules.SnapSystem;

namespace Programming;

/// <summary>A block of a program, on a canvas or off screen.</summary>
public interface IBlock : ISnapBlock
{
    IBlockDefinition Definition { get; }

    IReadOnlyList<IParameter> Parameters { get; }

    IParameter FirstParameter { get; }

    /// <summary>Shows the block, and all that is plugged into it, as executing; with neither argument, as no longer executing.</summary>
    /// <param name="stripID">The running strip.</param>
    /// <param name="instructionBlock">The instruction being executed: this block, or the one that it is plugged into.</param>
    void ShowAsExecuting(IExecutionStripID? stripID, IBlock? instructionBlock);

    /// <returns>Whether it now pulses.</returns>
    bool ShowAsPulsing(bool enable);

    /// <summary>Why the block is shown as executing; none when it isn't.</summary>
    HighlightingSource? HighlightedBy { get; }

    /// <summary>The root object of its view.</summary>
    EngineObject? RootEngineObject { get; }

    /// <summary>The object that draws it.</summary>
    EngineObject? ViewEngineObject { get; }
}
