namespace Programming;

/// <summary>Lets the host put views of its own in place of the component's.</summary>
public interface IViewCustomizationManager
{
    void SetCompositeBlockTypeEditingActive(bool isActive);
}
