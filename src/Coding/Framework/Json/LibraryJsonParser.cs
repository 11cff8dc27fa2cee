using System.Globalization;
using System.Reflection;
using System.Runtime.ExceptionServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;
using Pivra;

namespace Modules.Common.Json;

/// <param name="records">
/// The assembly whose record classes "$type" may name. Without it "$type" is passed over, and the members' own classes decide
/// what is created.
/// </param>
public class LibraryJsonParser(Assembly? records = null) : IJsonParser
{
    /// <summary>It remembers what it has found out about each class, which takes longer than reading most records.</summary>
    private static readonly CustomPropertiesResolver Resolver = new();

    private JsonSerializerSettings? serializerSettings;

    private JsonSerializerSettings Settings => serializerSettings
        ?? throw new InvalidOperationException("The parser has no settings yet: call Initialize right after creating it.");

    /// <summary>Finds out beforehand what reading the first of these records, and of those within them, takes. Any thread may call it.</summary>
    public static void GetToKnow(params IEnumerable<Type> records)
    {
        var (known, unknown) = (new HashSet<Type>(), new Stack<Type>(records));
        while (unknown.TryPop(out var type))
        {
            if (!known.Add(type))
                continue;

            Type?[] within = Resolver.ResolveContract(type) switch
            {
                JsonObjectContract record => [.. record.Properties.Select(property => property.PropertyType)],
                JsonArrayContract list => [list.CollectionItemType],
                JsonDictionaryContract table => [table.DictionaryValueType],
                _ => [],
            };
            foreach (var found in within.OfType<Type>())
                unknown.Push(found);
        }
    }

    public void Initialize() => serializerSettings = new JsonSerializerSettings
    {
        TypeNameHandling = TypeNameHandling.Auto,
        MetadataPropertyHandling = records is null ? MetadataPropertyHandling.Ignore : MetadataPropertyHandling.Default,
        SerializationBinder = new RecordBinder(records),
        NullValueHandling = NullValueHandling.Ignore,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        DateParseHandling = DateParseHandling.None,
        MaxDepth = JsonDepth.Max,
        Formatting = Formatting.Indented,
        Converters = [new ColorConverter()],
        ContractResolver = Resolver,
    };

    public bool AddSerializationSetting(object setting)
    {
        if (setting is JsonConverter converter)
        {
            AddJsonConverter(converter);
            return true;
        }

        App.World.Log.Warning("Unable to add setting. Wrong object type: " + setting.GetType().FullName);
        return false;
    }

    public void AddJsonConverter(JsonConverter converter) => Settings.Converters.Add(converter);

    public string SerializeToJson(object? value)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture) { NewLine = "\n" };
        JsonSerializer.Create(Settings).Serialize(text, value);
        var json = text.ToString();
        JsonDepth.Check(json);
        return json;
    }

    public T? DeserializeJson<T>(string json) => JsonDepth.ReadSafely(json, Read<T>);

    private T? Read<T>(string json)
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(json, Settings);
        }
        catch (TargetInvocationException error) when (error.InnerException is { } refusal)
        {
            // A record that checks itself after reading is called by reflection, which wraps what it throws.
            ExceptionDispatchInfo.Throw(refusal);
            throw;
        }
    }
}
