/*
 * Keeps an object's canvas, group, graphic and mask in fields, so that reading them needs no
 * search through its components. UiComponent.AttachTo passes each new part to Adopt, which stores
 * it; the properties filter when read, so a condemned part, or a group, graphic or mask that is
 * not running, reads as null though its field still holds it.
 */
namespace Engine.Ui;

public sealed partial class RectTransform
{
    private Canvas? canvas;
    private CanvasGroup? group;
    private Graphic? graphic;
    private Mask? mask;

    /// <summary>What the walks through a canvas look for on every object, kept at hand.</summary>
    internal Canvas? Canvas => canvas is { IsCondemned: false } ? canvas : null;

    internal CanvasGroup? Group => group is { IsRunning: true, IsCondemned: false } ? group : null;

    internal Graphic? Graphic => graphic is { IsRunning: true, IsCondemned: false } ? graphic : null;

    internal Mask? Mask => mask is { IsRunning: true, IsCondemned: false } ? mask : null;

    /// <summary>False for the many that never had a mesh effect.</summary>
    internal bool MayHaveEffects { get; private set; }

    /// <summary>
    /// Goes through the field, not the property, so a group that is not running loses its stored
    /// Reach too.
    /// </summary>
    private protected override void OnChangeBelow() => group?.Reach = null;

    internal void Adopt(UiComponent part)
    {
        // The guarded Graphic case must stand before the plain one: a second graphic throws unless
        // the first is condemned.
        switch (part)
        {
            case Canvas added:
                canvas = added;
                break;
            case CanvasGroup added:
                group = added;
                break;
            case Mask added:
                mask = added;
                break;
            case MeshEffect:
                MayHaveEffects = true;
                break;
            case Graphic _ when graphic is { IsCondemned: false }:
                throw new InvalidOperationException($"'{Object.Name}' already shows a {graphic.GetType().Name}: put the {part.GetType().Name} on a child.");
            case Graphic added:
                graphic = added;
                break;
        }
    }
}
