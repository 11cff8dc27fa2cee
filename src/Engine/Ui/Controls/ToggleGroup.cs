using Engine.Objects;

namespace Engine.Ui.Controls;

/// <summary>Lets one of its toggles be on at a time.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>The active ones that belong to it.</summary>
    private readonly List<Toggle> toggles = [];

    /// <summary>Whether the one that is on can be switched off, so that none is.</summary>
    [Authored]
    public bool AllowsNone { get; set; }

    public Toggle? ActiveToggle => toggles.Find(toggle => toggle.IsOn);

    internal void Add(Toggle toggle)
    {
        if (toggles.Contains(toggle))
            return;
        toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOffAllBut(toggle, tells: true);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal bool KeepsOn(Toggle toggle) => !AllowsNone && toggles.Contains(toggle) && !toggles.Exists(other => other != toggle && other.IsOn);

    internal void SwitchOffAllBut(Toggle toggle, bool tells)
    {
        if (!toggles.Contains(toggle))
            return;
        foreach (var other in toggles.ToArray())
        {
            if (other != toggle)
                other.Set(false, tells);
        }
    }
}
