namespace Engine.Input;

/// <summary>The keys in this frame. In the frame of its press a key both went down and is held.</summary>
public sealed class Keyboard
{
    private readonly HashSet<KeyCode> pressed = [];
    private readonly HashSet<KeyCode> released = [];
    private readonly Dictionary<long, KeyCode> held = [];
    private readonly List<KeyStroke> strokes = [];

    /// <summary>What was typed in this frame, in order, held keys repeating.</summary>
    public IReadOnlyList<KeyStroke> Strokes => strokes;

    /// <summary>The "Vertical" axis: 1 while the arrow key up is held, -1 for down, 0 for neither or both.</summary>
    public float Vertical => (IsHeld(KeyCode.Up) ? 1 : 0) - (IsHeld(KeyCode.Down) ? 1 : 0);

    public bool WentDown(KeyCode key) => pressed.Contains(key);

    /// <summary>The same, but whoever asks later in this frame hears nothing of the press.</summary>
    public bool TakePress(KeyCode key) => pressed.Remove(key);

    public bool IsHeld(KeyCode key) => held.ContainsValue(key) || pressed.Contains(key);

    public bool WentUp(KeyCode key) => released.Contains(key);

    /// <summary>Whether a key other than Shift and Ctrl went down.</summary>
    internal bool WasStruck { get; private set; }

    internal void BeginFrame()
    {
        WasStruck = false;
        pressed.Clear();
        released.Clear();
        strokes.Clear();
    }

    internal void Press(in InputRecord record)
    {
        if (record.Key == KeyCode.None)
            return;

        if (!record.IsRepeat)
        {
            held[record.Source] = record.Key;
            pressed.Add(record.Key);
            WasStruck |= record.Key is not (KeyCode.LeftShift or KeyCode.RightShift or KeyCode.LeftControl or KeyCode.RightControl);
        }

        strokes.Add(new KeyStroke(record.Key, "", IsDown(KeyCode.LeftShift, KeyCode.RightShift), IsControlDown, record.IsRepeat));
    }

    /// <summary>The key counts as what it was when it went down, whatever the modifiers say now.</summary>
    internal void Release(in InputRecord record)
    {
        if (held.Remove(record.Source, out var key))
            released.Add(key);
    }

    internal void Type(string text, bool isDraft = false) => strokes.Add(new KeyStroke(KeyCode.None, text, IsDraft: isDraft));

    internal bool IsControlDown => IsDown(KeyCode.LeftControl, KeyCode.RightControl);

    private bool IsDown(KeyCode left, KeyCode right) => held.ContainsValue(left) || held.ContainsValue(right);
}
