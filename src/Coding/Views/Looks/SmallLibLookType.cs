/*
 * Tells apart the kinds of look that LookType reports.
 */
namespace Programming.Block.View;

public enum SmallLibLookType
{
    Icon = 0,
    Color = 1,
    TextAndIcon = 2,
    Text = 3,
}
