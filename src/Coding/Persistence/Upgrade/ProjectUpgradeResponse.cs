/*
 * Pairs the outcome with its folder; a failed split arrives as FailedToUpgrade.
 */
namespace Programming;

public sealed record ProjectUpgradeResponse(Status Status, string Message, IProjectFolder ProjectFolder);
