namespace Kivo.Core.Configuration;

/// <summary>A document's text as it came, with what is to be kept beside it once it has been accepted.</summary>
/// <param name="Locale">The one it was asked for; the user may have chosen another meanwhile.</param>
public sealed record DownloadedDocument(string Text, string? LastModified, string Locale, string Address);
