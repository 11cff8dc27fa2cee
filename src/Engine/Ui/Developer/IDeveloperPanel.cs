namespace Engine.Ui.Developer;

/// <summary>A component that shows something to developers. It is made known with <see cref="DeveloperScreen.Show"/>.</summary>
public interface IDeveloperPanel
{
    /// <summary>Called once a frame while the component is enabled, to say anew all that is to be seen.</summary>
    void Draw(DeveloperGui gui);
}
