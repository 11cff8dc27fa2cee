using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using Pivra.Ble.Messages;
using Pivra.Ble.Messages.Hub.Dynamics;

namespace Tool.Words;

/// <summary>A message as text: its class in words, then a line for each of its fields.</summary>
internal static partial class MessageWords
{
    public static string Describe(WireMessage message)
    {
        var text = new StringBuilder(Split(message.GetType().Name.Replace("Message", "")));
        foreach (var (name, value) in Fields(message, message.GetType()))
            AddLine(name, value);

        if (message is MessagePortOutputCommand command)
        {
            foreach (var (name, value) in CommandWords.Parameters(command))
                AddLine("  " + name, value);
        }

        return text.ToString();

        void AddLine(string name, object? value) =>
            text.AppendLine().Append($"  {name,-26}{Show(value)}");
    }

    /// <summary>Those of the base classes first, in the order in which they are sent.</summary>
    private static IEnumerable<(string Name, object? Value)> Fields(WireMessage message, Type type)
    {
        if (type == typeof(WireMessage))
            return [];

        const BindingFlags own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;
        return Fields(message, type.BaseType!)
            .Concat(type.GetFields(own).Select(field => (Split(field.Name), field.GetValue(message))))
            .Concat(type.GetProperties(own).Select(property => (Split(property.Name), property.GetValue(message))));
    }

    private static string Show(object? value) => value switch
    {
        byte[] bytes => BitConverter.ToString(bytes).Replace('-', ' '),
        byte or ushort or uint when Convert.ToUInt32(value) is var number and > 9 => $"{number} (0x{number:X2})",
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };

    private static string Split(string name) => WordStart().Replace(name, " ").ToLowerInvariant();

    [GeneratedRegex("(?<=[a-z])(?=[A-Z])|(?<=[A-Z])(?=[A-Z][a-z])")]
    private static partial Regex WordStart();
}
