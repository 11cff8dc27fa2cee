namespace Halix;

/// <summary>The menu of a model: its themes, their activities, and free play.</summary>
public class UICardboardPanel : UICompositePanel;
