using System.Numerics;

namespace Halix;

/// <summary>A model's part in the lobby.</summary>
/// <param name="Width">Of its poses, with their shadow.</param>
/// <param name="Feet">The point of a pose on which it stands, in shares from the lower left.</param>
/// <param name="Prop">Where the moving piece of its world is, seen from its feet.</param>
internal sealed record Role(ModelType Model, float Width, Vector2 Feet, Vector2 Prop, EAudioClip Sound, EAudioClip FidgetSound, Act Fidget, Act Reaction, Act Selected)
{
    public string Bundle { get; init; } = "models/" + Model.ToString().ToLowerInvariant();
}
