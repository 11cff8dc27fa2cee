/*
 * Locates a picture and gives its height before its width.
 */
namespace Kivo.Social;

public sealed record PrimayImageInfo(string? Url, int Height, int Width);
