using System.Numerics;

namespace Modules.SnapSystem;

/// <summary>The blocks that lie together on one canvas, known by their views.</summary>
public abstract class ISnapBlockWorld
{
    public abstract void AddView(SnapBlockView view);

    public abstract void RemoveView(SnapBlockView view);

    /// <summary>Puts the view's block at the position, and sizes and places everything connected to it.</summary>
    public abstract void PositionAndPlaceStrip(ISnapBlockView snapBlockView, Vector2 position);

    public abstract IEnumerable<ISnapBlock> GetAllSnapBlocks();

    public abstract IEnumerable<ISnapBlock> GetAllConnectedSnapBlocksForBlock(ISnapBlock block);

    public abstract IEnumerable<ISnapBlock> GetBlocksSatisfying(Predicate<ISnapBlock> criterion);

    public abstract void DeleteAllSnapBlocks();

    public abstract void DeleteSnapBlock(ISnapBlock block);

    public abstract ISnapBlockWorldObserver? Observer { get; }
}
