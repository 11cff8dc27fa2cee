/*
 * Sets whether a small picker offers icons or colours, icons being the default.
 */
namespace Programming;

public enum SmallLibType
{
    Icon = 0,
    Color = 1,
}
