using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Geometry;

namespace Engine.Ui.Developer;

/// <summary>Notes down what a pass draws. Places in units count from the upper left, y downwards; the marks are in pixels.</summary>
internal sealed class GuiCanvas
{
    private readonly GuiTexts texts = new();

    public List<GuiMark> Marks { get; private set; } = [];

    /// <summary>What the pass before drew.</summary>
    public List<GuiMark> MarksBefore { get; private set; } = [];

    public Vector2 Screen { get; private set; }

    public Vector2 Scale { get; set; }

    public Rect Clip { get; set; }

    public void BeginPass(Vector2 screen)
    {
        Screen = screen;
        texts.BeginPass();
        (Marks, MarksBefore) = (MarksBefore, Marks);
        Marks.Clear();
        Reset();
    }

    public void Reset()
    {
        Scale = Vector2.One;
        Clip = new Rect(Vector2.Zero, Screen);
    }

    public Rect ToPixels(Rect area) => new(area.X * Scale.X, Screen.Y - area.YMax * Scale.Y, area.Width * Scale.X, area.Height * Scale.Y);

    /// <summary>Whole pixels, so that the text still fits when it is set.</summary>
    public Vector2 Measure(string text, float size, float width)
    {
        var pixels = Find(text, size).PreferredSize(width * Scale.X);
        return new Vector2(MathF.Ceiling(pixels.X), MathF.Ceiling(pixels.Y)) / Scale;
    }

    public void Fill(Rect area, Color color) => Marks.Add(new GuiMark(ToPixels(area), Clip, color));

    public void Write(Rect area, string text, float size, Color color) => Marks.Add(new GuiMark(ToPixels(area), Clip, color, Find(text, size)));

    public void Show(Rect area, Texture picture, Color color) => Marks.Add(new GuiMark(ToPixels(area), Clip, color, Picture: picture));

    private TextBlock Find(string text, float size) => texts.Get(text, size * Scale.Y);
}
