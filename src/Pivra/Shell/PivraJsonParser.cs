using Programming;
using Programming.Persistence;

namespace Modules.Common.Json;

/// <summary>The app shell's shared parser.</summary>
public static class PivraJsonParser
{
    private static readonly Lazy<IJsonParser> Shared = new(Create);

    public static IJsonParser Parser => Shared.Value;

    private static LibraryJsonParser Create()
    {
        var parser = new LibraryJsonParser(typeof(PivraJsonParser).Assembly);
        parser.Initialize();
        parser.AddSerializationSetting(new PProgramValueConverter());
        parser.AddSerializationSetting(new ValueFlavourConverter());
        return parser;
    }
}
