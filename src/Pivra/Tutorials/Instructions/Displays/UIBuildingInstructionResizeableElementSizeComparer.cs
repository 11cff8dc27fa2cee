namespace BuildingInstructions.UI;

/// <summary>Lowest grown box first.</summary>
public sealed class UIBuildingInstructionResizeableElementSizeComparer : IComparer<UIBuildingInstructionElementResizeable>
{
    public int Compare(UIBuildingInstructionElementResizeable? x, UIBuildingInstructionElementResizeable? y) =>
        Nullable.Compare(x?.BoxExpandedSize.Y, y?.BoxExpandedSize.Y);
}
