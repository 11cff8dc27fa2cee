/*
 * Moves a scroll view to NormalizedTarget along its vertical axis only.
 */
namespace Halix;

public sealed class VerticalScrollRectTarget : ScrollRectTarget
{
    protected override void Move(ScrollView view) => view.VerticalNormalizedPosition = NormalizedTarget;
}
