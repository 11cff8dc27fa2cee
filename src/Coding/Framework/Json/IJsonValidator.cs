/*
 * Checks JSON texts against schemas, which are added first and then named by the id that AddSchema
 * returned.
 */
namespace Modules.Common.Json;

internal interface IJsonValidator
{
    /// <summary>Returns the id of the schema.</summary>
    string AddSchema(string jsonSchema);

    T? GetSchema<T>(string schemaId)
        where T : class;

    void ClearSchemas();

    bool Validate(string json, string schemaId);

    bool Validate(string json, string schemaId, out IList<string> messages);
}
