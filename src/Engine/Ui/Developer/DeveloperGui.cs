using System.Numerics;
using Engine.Drawing;
using Engine.Geometry;

namespace Engine.Ui.Developer;

/// <summary>
/// What developers' panels draw with. Everything is said anew each frame, in the order in which it shows, and tells at
/// once what the user did with it. Places count from the upper left corner, y downwards.
/// </summary>
public sealed class DeveloperGui
{
    private const float TitleHeight = 20;
    private const float Padding = 5;
    private const float UnitsPerNotch = 30;
    private const float Endless = 1e6f;

    private static readonly Color WindowColor = new(0.1f, 0.11f, 0.13f, 0.9f);
    private static readonly Color TitleColor = new(0.2f, 0.24f, 0.3f);
    private static readonly Color ButtonColor = new(0.3f, 0.34f, 0.42f);
    private static readonly Color OnColor = new(0.4f, 0.7f, 1);

    private readonly GuiCanvas canvas = new();
    private List<GuiWindow> windows = [];
    private List<GuiWindow> windowsBefore = [];
    private GuiFlow flow = new(default);
    private GuiPointer pointer;
    private GuiWindow? window;
    private int scrollCount;

    /// <summary>Pixels to the unit, for this panel.</summary>
    public Vector2 Scale
    {
        get => canvas.Scale;
        set
        {
            canvas.Scale = value;
            flow = new GuiFlow(new Rect(Vector2.Zero, ScreenSize));
        }
    }

    /// <summary>In units.</summary>
    public Vector2 ScreenSize => canvas.Screen / canvas.Scale;

    public float FontSize { get; set; }

    /// <summary>Of the texts and pictures that follow.</summary>
    public Color Color { get; set; }

    internal IReadOnlyList<GuiWindow> Windows => windows;

    internal IReadOnlyList<GuiMark> Marks => canvas.Marks;

    /// <summary>A window that can be dragged by its title.</summary>
    /// <param name="id">Tells it from the others.</param>
    /// <returns>Where it is now; to be handed in the next time.</returns>
    public Rect Window(int id, Rect place, string title, Action content)
    {
        var shown = windowsBefore.Find(known => known.Id == id) ?? new GuiWindow(id);
        var titleBar = place with { Height = TitleHeight };
        shown.IsDragged = pointer.IsHeld && (shown.IsDragged || (pointer.WentDown && IsTopmost(shown) && canvas.ToPixels(titleBar).Contains(pointer.PressedAt)));
        if (shown.IsDragged)
            place = Moved(place, pointer.Dragged);
        shown.Area = canvas.ToPixels(place);
        windows.Add(shown);

        canvas.Fill(place, WindowColor);
        canvas.Fill(place with { Height = TitleHeight }, TitleColor);
        canvas.Write(new Rect(place.X + Padding, place.Y + 2, place.Width, TitleHeight), title, 13, Color.White);
        (window, scrollCount) = (shown, 0);
        Within(new Rect(place.X, place.Y + TitleHeight, place.Width, place.Height - TitleHeight).Grown(-Padding), content);
        window = null;
        return place;
    }

    /// <summary>Puts content into a part of the screen, cut off at its edges.</summary>
    public void Area(Rect place, Action content) => Within(place, content);

    /// <summary>Puts what follows side by side.</summary>
    public void Row(Action content)
    {
        var column = flow;
        flow = new GuiFlow(column.Rest, isRow: true);
        content();
        var used = flow.Used;
        flow = column;
        flow.Take(used);
    }

    public void Space(float length) => flow.Take(new Vector2(length, flow.IsRow ? 0 : length));

    /// <param name="width">Breaks it into lines; without one it takes what it needs in a row, and all there is in a column.</param>
    public void Text(string text, float? width = null)
    {
        var size = Measure(text, width);
        canvas.Write(flow.Take(size), text, FontSize, Color);
    }

    public bool Button(string text, float? width = null)
    {
        var place = Take(text, width);
        canvas.Fill(place, ButtonColor);
        canvas.Write(place.Grown(-Padding / 2), text, FontSize, Color.White);
        return IsClicked(place);
    }

    /// <returns>Whether it is on now.</returns>
    public bool Toggle(bool isOn, string text, float? width = null)
    {
        var place = Take("✓ " + text, width);
        var box = new Rect(place.X, place.Y + 2, FontSize, FontSize);
        canvas.Fill(box, ButtonColor);
        if (isOn)
            canvas.Fill(box.Grown(-3), OnColor);
        canvas.Write(Rect.FromMinMax(new Vector2(box.XMax + Padding, place.Y), place.Max), text, FontSize, Color);
        return isOn != IsClicked(place);
    }

    /// <summary>Content that may be higher than its place, and is moved by the wheel or by dragging.</summary>
    /// <param name="position">How far it is scrolled. Anything beyond its end is its end.</param>
    /// <returns>The position now; to be handed in the next time.</returns>
    public float Scroll(float position, float width, float height, Action content)
    {
        var heights = window?.ContentHeights ?? throw new InvalidOperationException("Only a window remembers how far it is scrolled: call Scroll within Window.");
        var place = flow.Take(new Vector2(width, height));
        if (IsTopmost(window) && canvas.ToPixels(place).Contains(pointer.Position))
            position -= pointer.Wheel * UnitsPerNotch;
        if (IsTopmost(window) && canvas.ToPixels(place).Contains(pointer.PressedAt))
            position += pointer.Dragged.Y / Scale.Y;

        var number = scrollCount++;
        if (heights.Count == number)
            heights.Add(0);
        var shift = Math.Clamp(position, 0, MathF.Max(0, heights[number] - height));
        Within(place, () =>
        {
            flow = new GuiFlow(new Rect(place.X, place.Y - shift, width, Endless));
            content();
            heights[number] = flow.Used.Y;
        });
        return Math.Clamp(position, 0, MathF.Max(0, heights[number] - height));
    }

    /// <summary>A plain area in <see cref="Color"/>.</summary>
    public void Fill(Rect place) => canvas.Fill(place, Color);

    public void Picture(Rect place, Texture picture) => canvas.Show(place, picture, Color);

    /// <summary>The size that a text takes in lines no wider than a limit.</summary>
    public Vector2 Measure(string text, float? width = null)
    {
        var size = canvas.Measure(text, FontSize, width ?? flow.Rest.Width);
        return new Vector2(width ?? (flow.IsRow ? size.X : flow.Rest.Width), size.Y);
    }

    internal void BeginPass(Vector2 screen, GuiPointer done)
    {
        pointer = done;
        canvas.BeginPass(screen);
        (windows, windowsBefore) = (windowsBefore, windows);
        windows.Clear();
    }

    internal void BeginPanel()
    {
        canvas.Reset();
        (window, flow) = (null, new GuiFlow(new Rect(Vector2.Zero, canvas.Screen)));
        (FontSize, Color) = (14, Color.White);
    }

    /// <returns>Whether anything looks different from the pass before.</returns>
    internal bool EndPass() => !canvas.Marks.SequenceEqual(canvas.MarksBefore);

    private Rect Moved(Rect place, Vector2 pixels) => place with { X = place.X + pixels.X / Scale.X, Y = place.Y - pixels.Y / Scale.Y };

    private Rect Take(string text, float? width) => flow.Take(Measure(text, width) + new Vector2(width == null && flow.IsRow ? 2 * Padding : 0, Padding));

    private bool IsClicked(Rect place)
    {
        var area = canvas.ToPixels(place).Intersection(canvas.Clip);
        return pointer.HasClicked && IsTopmost(window) && area.Contains(pointer.PressedAt) && area.Contains(pointer.Position);
    }

    /// <summary>Whether the pointer reaches a window past those that lay over it.</summary>
    private bool IsTopmost(GuiWindow? asking) => windowsBefore.FindLast(known => known.Area.Contains(pointer.PressedAt)) is var top && (top == null || top == asking);

    private void Within(Rect place, Action content)
    {
        var (outerFlow, outerClip) = (flow, canvas.Clip);
        flow = new GuiFlow(place);
        canvas.Clip = canvas.ToPixels(place).Intersection(outerClip);
        content();
        (flow, canvas.Clip) = (outerFlow, outerClip);
    }
}
