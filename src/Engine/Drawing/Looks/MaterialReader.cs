namespace Engine.Drawing.Looks;

/// <summary>The values a look works with: the material's own, else the global ones, else those it starts with.</summary>
public readonly ref struct MaterialReader(Material material, LookValues globals)
{
    public LookValue this[string name]
    {
        get
        {
            if (material.TryGetOwn(name, out var value) || globals.TryGet(name, out value))
                return value;

            material.Look.TryGetStartValue(name, out value);
            return value;
        }
    }
}
