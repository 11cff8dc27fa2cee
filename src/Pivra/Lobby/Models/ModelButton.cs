namespace Halix;

/// <summary>A model as it stands in the lobby.</summary>
public class ModelButton : Component
{
    [Authored]
    public ModelType Model { get; set; }
}
