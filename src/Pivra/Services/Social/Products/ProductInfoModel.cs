/*
 * Carries the product details that both registration services read from JSON, the China service
 * directly and the other inside a ProductValidationModel. Its properties can be set only while it
 * is created.
 */
namespace Kivo.Social;

/// <summary>The product behind a code.</summary>
public sealed class ProductInfoModel
{
    /// <summary>
    /// Ok is the enum's zero value, so an answer without a status reads as Ok.
    /// </summary>
    public Status status { get; init; }

    public string? Title { get; init; }

    public int BrickCount { get; init; }

    public string? ProductNumber { get; init; }

    public string? Description { get; init; }

    public PrimayImageInfo? BoxShot { get; init; }

    public PrimayImageInfo? PrimaryImage { get; init; }

    public InspirationBuildModel[]? InspirationalBuilds { get; init; }

    public BuildingInstrucionModel[]? BuildingInstructions { get; init; }

    public bool DigitalBuildingInstructionAvailable { get; init; }

    public string? Language { get; init; }

    public string? InvariantId { get; init; }

    public string? ThemeId { get; init; }

    public bool HideDBIXAvailability { get; init; }

    public PrimayImageInfo[]? Images { get; init; }
}
