/*
 * Tells GetEndPointURL whether to fill in an address's placeholders, which it does only for Video.
 */
namespace Pivra;

public enum ContentType : byte
{
    Video,
    Application,
}
