namespace Engine.Input;

/// <summary>Where copied text lies. The window brings the system's; without one a world has its own.</summary>
public interface IClipboard
{
    string Text { get; set; }
}
