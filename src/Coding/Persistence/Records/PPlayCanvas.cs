using Modules.Common.Json;

namespace Programming.Persistence;

/// <summary>"playCanvas.json": the widgets that are shown while the program runs.</summary>
public sealed class PPlayCanvas
{
    [NoNullItems]
    public List<PPlayWidget> widgets = [];
}
