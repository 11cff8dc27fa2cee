namespace Programming.Persistence;

/// <summary>"playCanvas.json": the widgets that are shown while the program runs.</summary>
public sealed class PPlayCanvas
{
    public List<PPlayWidget> widgets = [];
}
