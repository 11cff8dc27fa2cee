using System.Drawing;

namespace Engine.Windows;

/// <summary>Finds the place of a window that is to be seen beside a main one, however large that grows. Where the user puts it, it stays.</summary>
/// <param name="home">Where it lies for as long as the main window leaves that free. All places are those of whole windows, with their frames.</param>
/// <param name="least">Its least width.</param>
public sealed class SidePlace(Rectangle home, int least)
{
    /// <summary>Frames of windows side by side may overlap.</summary>
    private const int Slack = 8;

    /// <summary>The part of the main window that it takes when the screen has no room beside that.</summary>
    private const double Share = 0.22;

    private Rectangle? chosenOver;

    /// <summary>Whether something of the window would lie over or under the main one.</summary>
    public static bool Meets(Rectangle place, Rectangle main) => Rectangle.Inflate(place, -Slack, -Slack).IntersectsWith(main);

    /// <summary>How much of the main window's right side is covered all along, so that the rest serves better as the whole.</summary>
    public static int FindCovered(Rectangle place, Rectangle main)
    {
        var isAtSide = Meets(place, main) && Math.Abs(place.Right - main.Right) <= 2 * Slack && place.Height > main.Height / 2;
        var width = main.Right - place.X;
        return isAtSide && width < main.Width / 2 ? width : 0;
    }

    public bool IsHomeFree(Rectangle main) => !Meets(home, main);

    public void Learn(Rectangle chosen, Rectangle main)
    {
        if (Meets(chosen, main))
            chosenOver = chosen;
        else
            (home, chosenOver) = (chosen, null);
    }

    public Rectangle Find(Rectangle main, Rectangle screen)
    {
        if (chosenOver is { } chosen)
            return chosen;
        if (IsHomeFree(main))
            return home;
        if (screen.Right - main.Right >= home.Width)
            return home with { X = main.Right };
        if (main.X - screen.X >= home.Width)
            return home with { X = main.X - home.Width };

        var width = Math.Max(least, (int)(main.Width * Share));
        return new Rectangle(main.Right - width, main.Y, width, main.Height);
    }
}
