namespace Halix;

/// <summary>The menu of a model: its themes, their activities, and free play.</summary>
public class UICardboardPanel : UICompositePanel
{
    public Action? onCardboardHideStarted;
    public Action? onCardboardHideEnded;

    public void Show(ModelType modelType, bool immediate, UICardboardBackground.ECardboardSetupMode cardboardMode) => Show(immediate);
}
