namespace Programming.Persistence;

/// <summary>Where one composite block is kept.</summary>
public interface ICompositeBlockFolder : IInspectableReadableFolder
{
    /// <summary>The folder's own name, which is the type name of the block.</summary>
    string LocalName { get; }
}
