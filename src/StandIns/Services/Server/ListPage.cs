using System.Web;

namespace StandIns.Services.Server;

/// <summary>The page of a list that a request asks for with its parameter "page". The first has the number 1.</summary>
/// <param name="total">How long the list is.</param>
internal sealed class ListPage(ServiceRequest request, int total, int size)
{
    public int Number { get; } = Math.Max(1, request.Number("page", otherwise: 1));

    public int Count { get; } = size > 0 ? (total + size - 1) / size : throw new Refusal(400, "A page must have room for something.");

    public string? Next => Number < Count ? AddressOf(Number + 1) : null;

    public string? Previous => Number > 1 ? AddressOf(Number - 1) : null;

    public IEnumerable<T> Of<T>(IEnumerable<T> list) => list.Skip((Number - 1) * size).Take(size);

    private string AddressOf(int number)
    {
        var query = HttpUtility.ParseQueryString(request.Call.Uri.Query);
        query["page"] = $"{number}";
        return $"{request.Call.Uri.GetLeftPart(UriPartial.Path)}?{query}";
    }
}
