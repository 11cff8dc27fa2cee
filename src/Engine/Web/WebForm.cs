using System.Net;
using System.Text;

namespace Engine.Web;

/// <summary>Named texts as the body of a request.</summary>
public sealed class WebForm
{
    public const string UrlEncoded = "application/x-www-form-urlencoded";

    private readonly List<string> fields = [];

    public byte[] Data => Encoding.UTF8.GetBytes(string.Join('&', fields));

    public void AddField(string name, string value) => fields.Add($"{WebUtility.UrlEncode(name)}={WebUtility.UrlEncode(value)}");
}
