using Modules.Common.Json;
using Programming.Palette;
using Programming.Persistence;

namespace Programming;

/// <summary>The coding component's shared parser. Its texts can't choose what is created: it passes over "$type".</summary>
public static class JsonParser
{
    private static readonly Lazy<IJsonParser> Shared = new(Create);

    public static IJsonParser Parser => Shared.Value;

    private static LibraryJsonParser Create()
    {
        var parser = new LibraryJsonParser();
        parser.Initialize();
        parser.AddSerializationSetting(new PProgramValueConverter());
        parser.AddSerializationSetting(new ValueFlavourConverter());
        parser.AddSerializationSetting(new LiteralNumberConverter());
        parser.AddSerializationSetting(new JsonDestinationConverter());
        return parser;
    }
}
