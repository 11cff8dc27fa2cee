/*
 * Starts loading an icon; BigLibItemView waits for the operation and then disposes it.
 */
namespace Programming;

public interface IBigLibIconLoader
{
    ILoadOperation<Sprite> LoadIcon();
}
