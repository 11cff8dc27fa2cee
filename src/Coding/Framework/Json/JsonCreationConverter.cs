using System.Collections;
using System.Numerics;
using Newtonsoft.Json;

namespace Modules.Common.Json;

/// <summary>
/// Base of converters for values that a text writes in several forms. A subclass overrides one creator for each form it
/// takes; the others refuse.
/// </summary>
public abstract class JsonCreationConverter<T> : JsonConverter
{
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        switch (reader.TokenType)
        {
            case JsonToken.StartObject:
                var finishObject = CreateFromObject(objectType, out var target);
                serializer.Populate(reader, target);
                return finishObject(target);
            case JsonToken.StartArray:
                var finishArray = CreateFromArray(objectType, out var elementType);
                return finishArray((IList)serializer.Deserialize(reader, typeof(List<>).MakeGenericType(elementType))!);
            case JsonToken.Integer or JsonToken.Float:
                return CreateFromNumber(objectType, reader.Value is BigInteger big ? (double)big : (IConvertible)reader.Value!);
            case JsonToken.String:
                return CreateFromString(objectType, (string)reader.Value!);
            case JsonToken.Boolean:
                return CreateFromBool(objectType, (bool)reader.Value!);
            case JsonToken.Null:
                return CreateFromNull(objectType);
            default:
                throw new ArgumentException("Unexpected token: " + reader.TokenType);
        }
    }

    public override bool CanConvert(Type objectType) => typeof(T).IsAssignableFrom(objectType);

    /// <summary>Gives the object to fill from the text, and what makes the result of it.</summary>
    protected virtual Func<object, T> CreateFromObject(Type objectType, out object target) => throw DidNotExpect("an object");

    protected virtual T CreateFromString(Type objectType, string text) => throw DidNotExpect("a string");

    protected virtual T CreateFromNumber(Type objectType, IConvertible number) => throw DidNotExpect("a number");

    protected virtual T CreateFromBool(Type objectType, bool value) => throw DidNotExpect("a bool");

    protected virtual T? CreateFromNull(Type objectType) => throw DidNotExpect("a null");

    /// <summary>Gives the class of the elements, and what makes the result of their list.</summary>
    protected virtual Func<IList, T> CreateFromArray(Type objectType, out Type elementType) => throw DidNotExpect("an array");

    private static ArgumentException DidNotExpect(string form) => new("Did not expect " + form);
}
