using System.Net;

namespace Engine.Web;

/// <summary>A body that goes out in pieces and tells of each, so that a slow upload can be told from a stalled one.</summary>
internal sealed class CountedContent(byte[] body, Action<int>? sent) : HttpContent
{
    private const int PieceSize = 16 * 1024;

    protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context) => SerializeToStreamAsync(stream, context, CancellationToken.None);

    protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context, CancellationToken cancellationToken)
    {
        for (var start = 0; start < body.Length; start += PieceSize)
        {
            var piece = body.AsMemory(start, Math.Min(PieceSize, body.Length - start));
            await stream.WriteAsync(piece, cancellationToken);
            sent?.Invoke(piece.Length);
        }
    }

    protected override bool TryComputeLength(out long length)
    {
        length = body.Length;
        return true;
    }
}
