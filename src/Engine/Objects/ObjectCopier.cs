namespace Engine.Objects;

/// <summary>Copies a live tree: first all objects and components, then their authored values and the links among them.</summary>
internal sealed class ObjectCopier(World world)
{
    private readonly Dictionary<Destroyable, Destroyable> copies = [];
    private readonly HashSet<Component> paired = [];

    public EngineObject Copy(EngineObject original, Transform? parent, bool keepWorldPlacement)
    {
        var copy = CopyTree(original, keepWorldPlacement ? original.Transform.Parent : parent, $"{original.Name}(Clone)");
        foreach (var (from, to) in copies)
        {
            if (from is Component component)
                AuthoredMembers.Copy(component, (Component)to, copies);
        }

        if (keepWorldPlacement)
            copy.Transform.SetParent(parent);
        return copy;
    }

    private EngineObject CopyTree(EngineObject original, Transform? parent, string name)
    {
        var copy = world.CreateObject(name, parent);
        copies[original] = copy;
        copy.Tag = original.Tag;
        copy.Layer = original.Layer;
        copy.SetActive(original.ActiveSelf);

        foreach (var component in original.Components)
            Pair(component, FindUnpaired(copy, component.GetType()) ?? copy.AddComponent(component.GetType()));
        foreach (var child in original.Transform.Children)
        {
            // The copy may itself go below its original.
            if (!paired.Contains(child))
                CopyTree(child.Object, copy.Transform, child.Object.Name);
        }

        return copy;
    }

    private void Pair(Component original, Component copy)
    {
        copies[original] = copy;
        paired.Add(copy);
    }

    /// <summary>The place every object has, and components that others on the object needed and brought along.</summary>
    private Component? FindUnpaired(EngineObject copy, Type type) =>
        copy.Components.FirstOrDefault(component => component.GetType() == type && !paired.Contains(component));
}
