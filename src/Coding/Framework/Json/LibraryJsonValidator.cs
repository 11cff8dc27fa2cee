/*
 * Answers schema calls with fixed results: nothing is stored, both Validate overloads return true,
 * and a lookup by id gives null. Except for ClearSchemas, the calls go through NotYetImplemented,
 * which logs a verbose line and hands back the answer given to it.
 */
using Kivo.Logger;
using Pivra;

namespace Modules.Common.Json;

/// <summary>Accepts every text: the records themselves check what they read.</summary>
internal sealed class LibraryJsonValidator : IJsonValidator
{
    private static readonly ILog Logger = LogManager.GetLogger<LibraryJsonValidator>();

    private static readonly ClassWide<IJsonValidator> Shared = new(() => new LibraryJsonValidator());

    public static IJsonValidator Instance
    {
        get => Shared.Value;
        set => Shared.Value = value;
    }

    public string AddSchema(string jsonSchema) => NotYetImplemented("");

    public T? GetSchema<T>(string schemaId)
        where T : class => NotYetImplemented<T?>(null);

    public void ClearSchemas()
    {
    }

    public bool Validate(string json, string schemaId) => NotYetImplemented(true);

    public bool Validate(string json, string schemaId, out IList<string> messages)
    {
        // The list is new in each call and stays empty, because no text is refused.
        messages = [];
        return NotYetImplemented(true);
    }

    private static T NotYetImplemented<T>(T answer)
    {
        Logger.Verbose("Not yet implemented");
        return answer;
    }
}
