namespace Halix;

/// <summary>The projects of the child's own builds.</summary>
public class UICreativeCanvasPanel : UIPanel;
