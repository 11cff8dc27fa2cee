/*
 * Copies the marked members of one component to another and reports those left null, through
 * readers and writers found by reflection and kept per class. Of looks a class up in Known or
 * builds its entry; the constructor then walks from the class up to its bases and hands each
 * marked member to Add. Copy passes every value through Translate, which turns links inside the
 * copied tree, while ReportUnset only reads.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Objects;

/// <summary>The members of a component class that carry <see cref="AuthoredAttribute"/>. An override without it is left out.</summary>
internal sealed class AuthoredMembers
{
    private static readonly ConcurrentDictionary<Type, AuthoredMembers> Known = new();

    private readonly List<(Func<object, object?> Read, Action<object, object?> Write)> members = [];
    private readonly List<(string Name, Func<object, object?> Read)> needed = [];

    private AuthoredMembers(Type type)
    {
        // Reflection on a derived class leaves out the private members of its bases, so each level
        // is asked for just what it declares.
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var seen = new HashSet<string>();
        var nullability = new NullabilityInfoContext();
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            foreach (var property in level.GetProperties(own))
            {
                // The name is claimed before the mark is tested. Going from the derived class
                // upwards, an unmarked override thus keeps the marked property below it from being
                // added.
                if (seen.Add(property.Name) && property.IsDefined(typeof(AuthoredAttribute), inherit: false))
                    Add(property.Name, property.GetValue, property.SetValue, nullability.Create(property));
            }

            foreach (var field in level.GetFields(own))
            {
                if (seen.Add(field.Name) && field.IsDefined(typeof(AuthoredAttribute), inherit: false))
                    Add(field.Name, field.GetValue, field.SetValue, nullability.Create(field));
            }
        }
    }

    /// <param name="copies">The objects and components that have a copy, with it: links to them are turned to the copies.</param>
    public static void Copy(Component from, Component to, IReadOnlyDictionary<Destroyable, Destroyable> copies)
    {
        // The list belongs to the class of the source, so the target must have the same members.
        // Properties are written through their setters, whose side effects run on the copy.
        foreach (var (read, write) in Of(from).members)
            write(to, Translate(read(from), copies));
    }

    /// <summary>Logs an error for each member in a tree that may not be null and is.</summary>
    public static void ReportUnset(EngineObject top)
    {
        foreach (var component in top.GetComponentsInChildren<Component>(withInactive: true))
        {
            foreach (var (name, read) in Of(component).needed)
            {
                // This compares plain references: a link to something already destroyed still
                // counts as set.
                if (read(component) == null)
                    top.World.Log.Error($"{component.GetType().Name}.{name} on '{component.Object.Path}' isn't set: set it in the builder, or let its type allow null.");
            }
        }
    }

    private static AuthoredMembers Of(Component component) => Known.GetOrAdd(component.GetType(), static type => new AuthoredMembers(type));

    private void Add(string name, Func<object, object?> read, Action<object, object?> write, NullabilityInfo nullability)
    {
        members.Add((read, write));
        // Value types, int? among them, are never reported, nor are members whose nullability is
        // unknown.
        if (!nullability.Type.IsValueType && nullability.ReadState == NullabilityState.NotNull)
            needed.Add((name, read));
    }

    private static object? Translate(object? value, IReadOnlyDictionary<Destroyable, Destroyable> copies)
    {
        switch (value)
        {
            case Destroyable link:
                // A link to something outside the copied tree has no entry and stays as it is.
                return copies.GetValueOrDefault(link, link);
            case Array array:
                // The copy gets an array of its own, so that changing an element later doesn't
                // reach the source.
                var copy = (Array)array.Clone();
                for (var i = 0; i < copy.Length; i++)
                    copy.SetValue(Translate(copy.GetValue(i), copies), i);
                return copy;
            case IList { IsFixedSize: false } list:
                // The new list has the same class, which therefore needs a public constructor
                // without parameters.
                var items = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                    items.Add(Translate(item, copies));
                return items;
            default:
                // Null, numbers, strings and other objects pass unchanged; source and copy then
                // share the same instance.
                return value;
        }
    }
}
