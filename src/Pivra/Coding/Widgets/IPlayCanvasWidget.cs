namespace Programming;

/// <summary>A control or a display on the play canvas.</summary>
public interface IPlayCanvasWidget;
