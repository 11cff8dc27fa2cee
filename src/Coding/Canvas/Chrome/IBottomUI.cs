namespace Programming;

/// <summary>What can have the bottom of the screen.</summary>
public interface IBottomUI
{
    /// <summary>What slides: at 0 it is in its place, and lower by its height it is gone. None while there is nothing to move.</summary>
    RectTransform? RectTransformToManipulate { get; }

    bool Visible { set; }

    bool Interactable { set; }
}
