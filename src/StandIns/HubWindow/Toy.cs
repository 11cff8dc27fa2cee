/*
 * Builds the hub's picture from a shadow, a stack of slabs and two sides, and hangs on them the
 * components that act later. Both sides' grips and the body's HubPose get the same Tilt and Lean.
 * The pose comes last in Build because it is given the finished face, underside and shadow.
 */
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using StandIns.Hubs;

namespace StandIns.HubWindow;

/// <summary>The hub itself, with a face: its eyes roll with the two built-in motors, its forehead is the light, its nose the button.</summary>
internal sealed class Toy(Craft craft, SimulatedHub hub, Lean lean)
{
    private const int Slabs = 4;
    private const float Thickness = 44;
    private const float EyeDistance = 72;
    private const float EyeHeight = 4;

    private readonly LiveParts parts = new(craft, hub.State);

    public void Build(Transform table, float x, float y)
    {
        var shadow = craft.Stretch(table, "Shadow", x, y, 368, 264);
        var body = Craft.Spot(table, "Hub", x, y, 320, 216);
        // The slabs fill the space below the two sides: with 4 slabs and a thickness of 44 they
        // lie at heights 0, 11, 22 and 33, and the sides at 44.
        for (var i = 0; i < Slabs; i++)
            Raise(craft.Lay(body, "Slab").RectTransform, Thickness * i / Slabs);

        var face = AddSide(body, "Shell");
        parts.AddWheel(face, Socket.A, -EyeDistance, EyeHeight);
        parts.AddWheel(face, Socket.B, EyeDistance, EyeHeight);
        parts.AddLight(face, Socket.Light, 0, 66);
        AddNose(face);
        AddLid(face, -EyeDistance);
        AddLid(face, EyeDistance);

        var underside = AddSide(body, "Underside");
        body.Object.AddComponent<HubPose>(made =>
        {
            (made.Tilt, made.Lean) = (hub.State.Tilt, lean);
            (made.Face, made.Underside, made.Shadow) = (face, underside, shadow);
        });
    }

    /// <summary>
    /// Height counts against Z, so a height of 44 becomes a Z of -44; X and Y stay as they were
    /// laid.
    /// </summary>
    private static void Raise(RectTransform part, float height) => part.LocalPosition = part.LocalPosition with { Z = -height };

    private RectTransform AddSide(Transform body, string picture)
    {
        var side = craft.Lay(body, picture);
        side.TakesHits = true;
        side.Object.AddComponent<HubGrip>(made => (made.Tilt, made.Lean) = (hub.State.Tilt, lean));
        Raise(side.RectTransform, Thickness);
        return side.RectTransform;
    }

    private void AddNose(Transform face)
    {
        var nose = craft.Lay(face, "Nose", 0, -54);
        nose.TakesHits = true;
        nose.Object.AddComponent<Button>();
        nose.Object.AddComponent<Sinking>();
        nose.Object.AddComponent<HubButton>(made => made.Hub = hub);
    }

    /// <summary>A hub that is off sleeps.</summary>
    private void AddLid(Transform face, float x)
    {
        var lid = craft.Lay(face, "Lid", x, EyeHeight);
        // The lid sits at the same place as the eye's wheel, and its state is read anew from
        // hub.IsOn whenever Follow is called.
        lid.Object.AddComponent<Follower>(made => made.Follow = () => lid.Enabled = !hub.IsOn);
    }
}
