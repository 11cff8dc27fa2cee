namespace Tool.Sounds.Music;

/// <summary>A key that goes down and comes up again, at times in seconds.</summary>
internal sealed record Keystroke(int Key, double Down, double Up, int Touch);
