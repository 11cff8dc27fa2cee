using Engine.Drawing.Texts;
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

    public void Build(Transform table, float x, float y)
    {
        var shadow = craft.Stretch(table, "Shadow", x, y, 368, 264);

        var body = Craft.Spot(table, "Hub", x, y, 320, 216);
        for (var i = 0; i < Slabs; i++)
            Raise(craft.Lay(body, "Slab").RectTransform, Thickness * i / Slabs);

        var face = craft.Lay(body, "Shell");
        face.TakesHits = true;
        face.Object.AddComponent<HubGrip>(made => (made.Tilt, made.Lean) = (hub.State.Tilt, lean));
        AddWheel(craft, face.Transform, hub.State, Socket.A, -EyeDistance, EyeHeight);
        AddWheel(craft, face.Transform, hub.State, Socket.B, EyeDistance, EyeHeight);
        AddLight(craft, face.Transform, hub.State, Socket.Light, 0, 66);
        AddNose(face.Transform);
        AddLids(face.Transform);

        var underside = craft.Lay(body, "Underside");
        underside.TakesHits = true;
        underside.Object.AddComponent<HubGrip>(made => (made.Tilt, made.Lean) = (hub.State.Tilt, lean));

        Raise(face.RectTransform, Thickness);
        Raise(underside.RectTransform, Thickness);
        body.Object.AddComponent<HubPose>(made =>
        {
            (made.Tilt, made.Lean) = (hub.State.Tilt, lean);
            (made.Face, made.Underside, made.Shadow) = (face.RectTransform, underside.RectTransform, shadow);
        });
    }

    /// <summary>The light stays above while the wheel turns below its shine.</summary>
    public static void AddWheel(Craft craft, Transform parent, HubState hub, Socket socket, float x, float y, float scale = 1)
    {
        var spot = Craft.Spot(parent, $"Wheel {socket}", x, y);
        spot.LocalScale = new(scale);
        var wheel = craft.Lay(spot, "Wheel");
        wheel.TakesHits = true;
        wheel.Object.AddComponent<MotorWheel>(made => (made.Hub, made.Socket) = (hub, socket));
        craft.Lay(spot, "WheelShine");
    }

    public static void AddLight(Craft craft, Transform parent, HubState hub, Socket socket, float x, float y, float scale = 1)
    {
        var spot = Craft.Spot(parent, $"Light {socket}", x, y);
        spot.LocalScale = new(scale);
        var glow = craft.Lay(spot, "Glow");
        var lens = craft.Lay(spot, "Lens");
        craft.Lay(spot, "LensShine");
        spot.Object.AddComponent<ShownLight>(made => (made.Hub, made.Socket, made.Lens, made.Glow) = (hub, socket, lens, glow));
    }

    private static void Raise(RectTransform part, float height) => part.LocalPosition = part.LocalPosition with { Z = -height };

    private void AddNose(Transform face)
    {
        var nose = craft.Lay(face, "Nose", 0, -54);
        nose.TakesHits = true;
        nose.Object.AddComponent<Button>();
        nose.Object.AddComponent<Sinking>();
        nose.Object.AddComponent<HubButton>(made => made.Hub = hub);
    }

    /// <summary>A hub that is off sleeps.</summary>
    private void AddLids(Transform face)
    {
        foreach (var side in (float[])[-EyeDistance, EyeDistance])
        {
            var lid = craft.Lay(face, "Lid", side, EyeHeight);
            lid.Object.AddComponent<Follower>(made => made.Follow = () => lid.Enabled = !hub.IsOn);
        }
    }
}
