/*
 * Carries a JSON text, which may be null, beside a separate success flag.
 */
namespace Pivra;

public sealed record ProjectSharingIgnoreListResponse(string? IgnoreListJson, bool Successful);
