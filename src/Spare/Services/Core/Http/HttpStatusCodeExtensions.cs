/*
 * Counts 200 to 299 as success, both ends included.
 */
namespace Kivo.Core.Network;

public static class HttpStatusCodeExtensions
{
    public static bool IsSuccess(this int status) => status is >= 200 and <= 299;
}
