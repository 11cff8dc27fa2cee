using Tmds.DBus.Protocol;

namespace Bluetooth.BlueZ;

/// <summary>Writes and reads the few kinds of values that BlueZ deals in.</summary>
internal static class BusMessages
{
    public const string Properties = "org.freedesktop.DBus.Properties";
    public const string ObjectManager = "org.freedesktop.DBus.ObjectManager";

    public static MessageBuffer Call(DBusConnection bus, string destination, string path, string face, string member, params object[] arguments)
    {
        var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(destination, path, face, member, SignatureOf(arguments));
        return Finish(ref writer, arguments);
    }

    public static string SignatureOf(object[] arguments) => string.Concat(arguments.Select(argument => argument switch
    {
        string => "s",
        string[] => "as",
        byte[] => "ay",
        ObjectPath => "o",
        VariantValue => "v",
        Dictionary<string, VariantValue> => "a{sv}",
        _ => throw new ArgumentException($"A {argument.GetType().Name} has no signature here: add it."),
    }));

    public static MessageBuffer Finish(ref MessageWriter writer, object[] arguments)
    {
        foreach (var argument in arguments)
            Write(ref writer, argument);
        var message = writer.CreateMessage();
        writer.Dispose();
        return message;
    }

    /// <summary>The interfaces of one object, each with its properties.</summary>
    public static Dictionary<string, Dictionary<string, VariantValue>> ReadInterfaces(ref Reader reader)
    {
        var faces = new Dictionary<string, Dictionary<string, VariantValue>>();
        for (var end = reader.ReadDictionaryStart(); reader.HasNext(end);)
            faces[reader.ReadString()] = reader.ReadDictionaryOfStringToVariantValue();
        return faces;
    }

    private static void Write(ref MessageWriter writer, object argument)
    {
        switch (argument)
        {
            case string text:
                writer.WriteString(text);
                break;
            case string[] texts:
                writer.WriteArray(texts);
                break;
            case byte[] bytes:
                writer.WriteArray(bytes);
                break;
            case ObjectPath path:
                writer.WriteObjectPath(path);
                break;
            case VariantValue variant:
                writer.WriteVariant(variant);
                break;
            case Dictionary<string, VariantValue> options:
                writer.WriteDictionary(options);
                break;
        }
    }
}
