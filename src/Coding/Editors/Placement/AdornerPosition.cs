/*
 * Says whether the container hangs below its anchor or stands to its right.
 */
namespace Programming;

public enum AdornerPosition
{
    Bottom = 0,
    Right = 1,
}
