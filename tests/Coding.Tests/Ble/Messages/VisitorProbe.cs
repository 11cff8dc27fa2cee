using System.Reflection;
using Pivra.Ble.Messages;

namespace Coding.Tests.Ble.Messages;

/// <summary>Stands for a visitor of any kind and remembers which of its handlers was called with what.</summary>
public class VisitorProbe : DispatchProxy
{
    private readonly List<(string Handler, object?[] Arguments)> calls = [];

    /// <summary>Passes the message to a visitor of every kind that it takes.</summary>
    public static void Check(WireMessage message, object argument)
    {
        var visits = message.GetType().GetMethods().Where(method => method.Name == "visitWith").ToList();
        Assert.NotEmpty(visits);

        foreach (var visit in visits.Select(visit => visit.MakeGenericMethod(typeof(object))))
        {
            var visitor = visit.GetParameters()[0].ParameterType;
            var probe = (VisitorProbe)Create(visitor, typeof(VisitorProbe));

            visit.Invoke(message, [probe, argument]);

            var (handler, arguments) = Assert.Single(probe.calls);
            Assert.Equal(NearestHandler(visitor, message), handler);
            Assert.Equal([message, argument], arguments);
        }
    }

    protected override object? Invoke(MethodInfo? handler, object?[]? arguments)
    {
        calls.Add((handler!.Name, arguments!));
        return null;
    }

    private static string NearestHandler(Type visitor, WireMessage message)
    {
        var type = message.GetType();
        while (visitor.GetMethod("handle_" + type.Name) is null)
            type = type.BaseType!;
        return "handle_" + type.Name;
    }
}
