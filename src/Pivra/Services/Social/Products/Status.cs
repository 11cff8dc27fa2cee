/*
 * Tells an accepted code or number from a refused one.
 */
namespace Kivo.Social;

public enum Status
{
    Ok,
    InvalidCodeOrNumber,
}
