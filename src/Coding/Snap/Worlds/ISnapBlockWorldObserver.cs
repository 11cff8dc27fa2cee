/*
 * Hears which blocks of a world come, go, move or change size.
 */
namespace Modules.SnapSystem;

public interface ISnapBlockWorldObserver
{
    void OnBlockAdded(ISnapBlock block);

    void OnBlockRemoved(ISnapBlock block);

    void OnBlockMoved(ISnapBlock block);

    void OnBlockResized(ISnapBlock block);
}
