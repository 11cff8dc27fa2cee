using Cardboard;

namespace Halix;

/// <summary>Verbs that make panels of what has been built. A canvas finds only the panels that are built together with it.</summary>
public static class ShellPanels
{
    /// <param name="order">One of <see cref="CanvasOrder"/>.</param>
    public static Canvas PanelCanvas(this World world, string name, int order) => world.CreateObject(name).PanelCanvas(order);

    public static Canvas PanelCanvas(this EngineObject home, int order)
    {
        var canvas = home.Canvas(order);
        canvas.With<UICanvas>();
        return canvas;
    }

    /// <summary>It starts hidden, and comes and goes without a motion until it is given one with <c>ShownBy</c>.</summary>
    public static T Panel<T>(this Component thing, Action<T>? setUp = null) where T : UIPanel, new() => thing.With(setUp);

    /// <summary>Pops up over its shade, as all dialogs do.</summary>
    public static T Panel<T>(this Dialog dialog, Action<T>? setUp = null) where T : UIPanel, new() => dialog.Root.Panel(setUp).ShownBy(Plans.Dialog);

    /// <summary>Plays them forwards to show, and in reverse to hide.</summary>
    public static T ShownBy<T>(this T panel, params ReadOnlySpan<UIModifier> modifiers) where T : UIPanel
    {
        foreach (var modifier in modifiers)
        {
            panel.ShowModifiers.Add(new VisibilityModifier(modifier));
            panel.HideModifiers.Add(new VisibilityModifier(modifier, Reverse: true));
        }

        return panel;
    }

    /// <summary>
    /// An animator never jumps, and starts hidden whenever its object is activated. So take modifiers for a panel that is
    /// shown immediately, or that stays visible within another one.
    /// </summary>
    /// <param name="plan">From <see cref="Plans.ShowAndHide"/>.</param>
    public static T ShownBy<T>(this T panel, AnimatorPlan plan) where T : UIPanel
    {
        var animator = panel.Animated(plan);
        panel.ShowAnimations.Add(new VisibilityAnimation(animator, Plans.Show));
        panel.HideAnimations.Add(new VisibilityAnimation(animator, Plans.Hide));
        return panel;
    }

    public static T VisibleAtStart<T>(this T panel) where T : UIPanel
    {
        panel.IsVisible = true;
        return panel;
    }
}
