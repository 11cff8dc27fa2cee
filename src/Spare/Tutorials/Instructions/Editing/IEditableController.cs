namespace BuildingInstructions.UI;

/// <summary>Switches the mode in which an author lays out a document on the screen. The app has none.</summary>
public interface IEditableController
{
    event Action<bool>? OnEditModeToggled;
}
