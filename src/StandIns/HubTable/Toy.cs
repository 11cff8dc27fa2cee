using Cardboard;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace StandIns.HubTable;

/// <summary>The hub itself, with a face: its eyes roll with the two built-in motors, its forehead is the light, its nose the button.</summary>
internal sealed class Toy(SimulatedHub hub, Lean lean)
{
    private const int Slabs = 4;
    private const float Thickness = 44;
    private const float EyeDistance = 72;
    private const float EyeHeight = 4;

    private readonly LiveParts parts = new(hub.State);

    public RectTransform Build(Transform table)
    {
        var place = table.Place("Toy").Sized(width: 320, height: 216);
        var shadow = place.Sliced("Shadow").Center(width: 368, height: 264).PassingHits();
        var body = place.Place("Hub").Stretch();
        for (var i = 0; i < Slabs; i++)
            Raise(body.Picture("Hub/Slab"), Thickness * i / Slabs);

        var face = AddSide(body, "Hub/Shell");

        // The hub looks at its owner, and A is on its own left.
        parts.Wheel(face, Socket.B).Center(x: -EyeDistance, y: EyeHeight);
        parts.Wheel(face, Socket.A).Center(x: EyeDistance, y: EyeHeight);
        parts.Light(face, Socket.Light).Center(y: 66);
        AddNose(face);
        AddLid(face, x: -EyeDistance);
        AddLid(face, x: EyeDistance);

        var underside = AddSide(body, "Hub/Underside");
        underside.Place("Middle").Center().BeckoningWhile(() => HubButton.IsAwaitedOn(hub));
        body.With<HubPose>(made =>
        {
            (made.Tilt, made.Lean) = (hub.State.Tilt, lean);
            (made.Face, made.Underside) = (face, underside);
            made.Shadow = shadow;
        });
        return place;
    }

    private static void Raise(Image part, float height) => part.Transform.LocalPosition = part.Transform.LocalPosition with { Z = -height };

    private RectTransform AddSide(Transform body, string picture)
    {
        var side = body.Picture(picture).TakingHits();
        side.With<HubGrip>(made => (made.Hub, made.Lean) = (hub, lean));
        Raise(side, Thickness);
        return side.RectTransform;
    }

    private void AddNose(Transform face)
    {
        var spot = face.Place("Button").Center(y: -54).BeckoningWhile(() => HubButton.IsAwaitedOn(hub));
        spot.Picture("Hub/Nose").Pressable().With<Button>().With<HubButton>(made => made.Hub = hub);
    }

    /// <summary>A hub that is off sleeps, and so does one that runs no firmware.</summary>
    private void AddLid(Transform face, float x)
    {
        var lid = face.Picture("Hub/Lid").Center(x, EyeHeight);
        lid.Following(() => lid.Enabled = !hub.IsOn || hub.State.Update.Stage != UpdateStage.None);
    }
}
