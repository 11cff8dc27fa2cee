using Engine.Drawing;
using Engine.Objects;

namespace Engine.Ui.Building;

/// <summary>Verbs for how a thing shows and answers.</summary>
public static class Finishing
{
    public static T Tinted<T>(this T graphic, Color color) where T : Graphic
    {
        graphic.Color = color;
        return graphic;
    }

    public static T TakingHits<T>(this T graphic) where T : Graphic
    {
        graphic.TakesHits = true;
        return graphic;
    }

    public static T PassingHits<T>(this T graphic) where T : Graphic
    {
        graphic.TakesHits = false;
        return graphic;
    }

    /// <summary>Cuts what lies below it to its shape.</summary>
    public static T Clipping<T>(this T thing) where T : Component
    {
        thing.With<Mask>();
        return thing;
    }

    public static T Inactive<T>(this T thing) where T : Component
    {
        thing.Object.SetActive(false);
        return thing;
    }

    public static T Named<T>(this T thing, string name) where T : Component
    {
        thing.Object.Name = name;
        return thing;
    }

    /// <summary>Keeps it up to date with something that raises no event: the action runs now and in every frame.</summary>
    public static T Following<T>(this T thing, Action follow) where T : Component
    {
        thing.With<Follower>(follower => follower.Follow = follow);
        return thing;
    }

    /// <summary>Writes a value, and again whenever that has changed.</summary>
    public static Label Showing<TValue>(this Label label, Func<TValue> read, Func<TValue, string> write)
    {
        var shown = read();
        label.Text = write(shown);
        return label.Following(() =>
        {
            if (read() is var value && !EqualityComparer<TValue>.Default.Equals(value, shown))
                label.Text = write(shown = value);
        });
    }
}
