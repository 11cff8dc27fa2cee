namespace Halix;

/// <summary>For a member of a column: it drives its least height.</summary>
[Needs(typeof(LayoutElement))]
public sealed class LayoutElementAnimationController : HeightAnimationController
{
    protected override bool Repeats => true;

    protected override void SetHeight(float height) => GetComponent<LayoutElement>()!.MinHeight = height;
}
