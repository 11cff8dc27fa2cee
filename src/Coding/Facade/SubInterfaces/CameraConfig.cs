/*
 * Gives host cameras the component's layers, depth 0 and no clearing.
 */
namespace Programming;

internal sealed class CameraConfig : ICameraConfig
{
    private const int ClearsNothing = 4;

    public uint LayerMask => LayerManager.LayerMask;

    public int CameraDepth => 0;

    public int ClearFlags => ClearsNothing;
}
