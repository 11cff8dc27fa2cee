namespace Kivo.Core.Network;

public enum HTTPHeaderRequestField
{
    IfModifiedSince,
    ContentType,
    Accept,
}

public enum HTTPHeaderAcceptedContent
{
    JSON,
}

public enum HTTPHeaderResponseField
{
    ETag,
    LastModified,
}

/// <summary>How the members above are spelt on the wire; null for a value that is no member.</summary>
public static class NetworkConstantMethodExtensions
{
    public static string? Identifier(this HTTPHeaderRequestField field) => field switch
    {
        HTTPHeaderRequestField.IfModifiedSince => "If-Modified-Since",
        HTTPHeaderRequestField.ContentType => "Content-Type",
        HTTPHeaderRequestField.Accept => "Accept",
        _ => null,
    };

    public static string? Identifier(this HTTPHeaderAcceptedContent content) => content == HTTPHeaderAcceptedContent.JSON ? "application/json" : null;

    public static string? Identifier(this HTTPHeaderResponseField field) => field switch
    {
        HTTPHeaderResponseField.ETag => "ETag",
        HTTPHeaderResponseField.LastModified => "LAST-MODIFIED",
        _ => null,
    };
}
