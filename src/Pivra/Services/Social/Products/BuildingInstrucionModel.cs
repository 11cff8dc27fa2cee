/*
 * Describes one downloadable building instruction of a product, with its thumbnail.
 */
namespace Kivo.Social;

public sealed record BuildingInstrucionModel(string? Filename, string? Url, long FileSize, PrimayImageInfo? Thumbnail, string? Title, string? Description);
