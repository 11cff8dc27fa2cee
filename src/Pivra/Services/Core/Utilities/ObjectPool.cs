/*
 * Lends out copies of a template and makes a new one when none is free. It keeps no list of loans:
 * a copy counts as free while it is alive and its object inactive, so callers control it through
 * the active state alone.
 */
using Kivo.Logger;
using Pivra;

namespace Kivo.Core;

/// <summary>Copies of a template to be used again. Activating one takes it, deactivating gives it back.</summary>
public sealed class ObjectPool<T>
    where T : Component
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(ObjectPool<>));
    private static readonly string NoTemplate = $"The template of the pool of {typeof(T).Name} is missing.";

    private readonly Template? template;
    private readonly Transform? parent;
    private readonly List<T> instances = [];

    public ObjectPool(Template? template, int initialSize)
        : this(template, null, initialSize)
    {
    }

    public ObjectPool(Template? template, Transform? parent, int initialSize)
    {
        this.template = template;
        this.parent = parent;
        // A missing template is only logged here; GetFirstAvailable throws when it has to make a
        // copy.
        if (template is null)
            Logger.Error(NoTemplate);
        while (template is not null && instances.Count < initialSize)
            Add();
    }

    /// <summary>
    /// The copy comes back inactive. Until the caller activates it, the next call may return the
    /// same one.
    /// </summary>
    public T GetFirstAvailable() => instances.Find(instance => instance.IsAlive() && !instance.Object.ActiveSelf) ?? Add();

    private T Add()
    {
        var copy = App.World.Instantiate(template ?? throw new InvalidOperationException(NoTemplate), parent);
        // Makes the new copy count as free, which is what fills the pool in advance.
        copy.SetActive(false);
        // A template without the component throws at the first copy, before anything is added.
        instances.Add(copy.GetComponent<T>() ?? throw new InvalidOperationException($"The template {template.Name} has no {typeof(T).Name}."));
        return instances[^1];
    }
}
