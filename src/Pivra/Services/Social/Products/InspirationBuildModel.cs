/*
 * Describes one inspirational build of a product, with its pictures.
 */
namespace Kivo.Social;

public sealed record InspirationBuildModel(string? Title, PrimayImageInfo? Thumbnail, string? Description, PrimayImageInfo[]? Images);
