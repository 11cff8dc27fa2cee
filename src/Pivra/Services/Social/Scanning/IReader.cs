using ZXing;

namespace Kivo.ProximityService;

/// <summary>Looks for a code in one picture of the camera.</summary>
public interface IReader
{
    /// <param name="pixels">Row by row from the lower left corner. Leave them as they are until the scan has called back.</param>
    void SetData(Color[] pixels, int width, int height);

    /// <param name="callback">Gets the code or null: on a worker thread, unless the token is cancelled already.</param>
    void Scan(Action<Result?> callback, CancellationToken token);
}
