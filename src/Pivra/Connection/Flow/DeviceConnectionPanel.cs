namespace Halix;

/// <summary>Holds the hub's indicator and the controls that start and stop the program.</summary>
public class DeviceConnectionPanel : UIPanel;
