namespace Modules.SnapSystem.Formula;

/// <summary>Tells what is connected to what, as things are or as they would be. Make a new one for every operation.</summary>
public abstract class SnappingEnvironment
{
    public abstract SnapPoint? GetPeerOf(SnapPoint sp);
}
