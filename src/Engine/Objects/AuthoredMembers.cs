using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Objects;

/// <summary>The members of a component class that carry <see cref="AuthoredAttribute"/>. An override without it is left out.</summary>
internal sealed class AuthoredMembers
{
    private static readonly ConcurrentDictionary<Type, AuthoredMembers> Known = new();

    private readonly List<(Func<object, object?> Read, Action<object, object?> Write)> members = [];

    private AuthoredMembers(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var seen = new HashSet<string>();
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            foreach (var property in level.GetProperties(own))
            {
                if (seen.Add(property.Name) && property.IsDefined(typeof(AuthoredAttribute), inherit: false))
                    members.Add((property.GetValue, property.SetValue));
            }

            foreach (var field in level.GetFields(own))
            {
                if (seen.Add(field.Name) && field.IsDefined(typeof(AuthoredAttribute), inherit: false))
                    members.Add((field.GetValue, field.SetValue));
            }
        }
    }

    /// <param name="copies">The objects and components that have a copy, with it: links to them are turned to the copies.</param>
    public static void Copy(Component from, Component to, IReadOnlyDictionary<Destroyable, Destroyable> copies)
    {
        foreach (var (read, write) in Known.GetOrAdd(from.GetType(), static type => new AuthoredMembers(type)).members)
            write(to, Translate(read(from), copies));
    }

    private static object? Translate(object? value, IReadOnlyDictionary<Destroyable, Destroyable> copies)
    {
        switch (value)
        {
            case Destroyable link:
                return copies.GetValueOrDefault(link, link);
            case Array array:
                var copy = (Array)array.Clone();
                for (var i = 0; i < copy.Length; i++)
                    copy.SetValue(Translate(copy.GetValue(i), copies), i);
                return copy;
            case IList { IsFixedSize: false } list:
                var items = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                    items.Add(Translate(item, copies));
                return items;
            default:
                return value;
        }
    }
}
