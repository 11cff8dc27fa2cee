/*
 * Tests whether a text contains another, ignoring case by ordinal comparison and so independently
 * of the culture.
 */
namespace Kivo.Logger;

internal static class ExtensionMethods
{
    public static bool ContainsIgnoringCase(this string source, string content) =>
        source.Contains(content, StringComparison.OrdinalIgnoreCase);
}
