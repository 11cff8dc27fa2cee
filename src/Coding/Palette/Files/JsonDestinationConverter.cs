using System.Collections;
using Modules.Common.Json;
using Newtonsoft.Json;

namespace Programming.Palette;

/// <summary>Tells the kinds of <see cref="TabRule"/> apart by their form: a text, an array or an object.</summary>
internal sealed class JsonDestinationConverter : JsonCreationConverter<TabRule>
{
    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        switch (value)
        {
            case null:
                writer.WriteNull();
                break;
            case ConstantTabRule constant:
                writer.WriteValue(constant.Tab);
                break;
            case FilterListTabRule list:
                serializer.Serialize(writer, list.Filters);
                break;
            case SpecialOpsTabRule special:
                writer.WriteStartObject();
                writer.WritePropertyName("special");
                writer.WriteValue(SpecialOpsTabRule.Reverse);
                writer.WritePropertyName(nameof(special.Tab));
                WriteJson(writer, special.Tab, serializer);
                writer.WriteEndObject();
                break;
            default:
                throw new ArgumentException(value.ToString());
        }
    }

    protected override TabRule CreateFromString(Type objectType, string text) => new ConstantTabRule(text);

    protected override TabRule? CreateFromNull(Type objectType) => null;

    protected override Func<IList, TabRule> CreateFromArray(Type objectType, out Type elementType)
    {
        elementType = typeof(Filter);
        return filters => filters.Contains(null)
            ? throw new JsonSerializationException("A palette's list of filters holds a null.")
            : new FilterListTabRule((List<Filter>)filters);
    }

    protected override Func<object, TabRule> CreateFromObject(Type objectType, out object target)
    {
        var rule = new SpecialOpsTabRule(null, null);
        target = rule;
        return _ => rule.Special == SpecialOpsTabRule.Reverse ? rule : throw new JsonSerializationException($"Unknown special palette action: '{rule.Special}'");
    }
}
