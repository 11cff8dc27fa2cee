namespace BuildingInstructions.UI;

public interface IToggleableElement
{
    bool IsToggled { get; }

    Action<IToggleableElement>? OnToggled { get; set; }

    void Toggle();
}
