namespace Kivo.Logger;

/// <summary>What a log view shows.</summary>
internal sealed class Filter
{
    public LogLevel LogLevel { get; set; }

    /// <summary>Part of the class's name, in any letter case.</summary>
    public string Context { get; set; } = "";

    /// <summary>Part of the text, in any letter case.</summary>
    public string Content { get; set; } = "";

    public bool ShowSource { get; set; }

    public bool Admits(ILogMessage record) =>
        record.Level >= LogLevel && record.ClassName.ContainsIgnoringCase(Context) && record.Text.ContainsIgnoringCase(Content);
}
