using Cardboard;

namespace Halix;

/// <summary>The workshop with its models, its camera, and what guides the child through it.</summary>
public static class LobbyWorldBuilder
{
    private static readonly LobbyColorAnimation ModelSelected = Dimming(seconds: 0.5f, saturation: 0.6f, tint: 0.7f);
    private static readonly LobbyColorAnimation OnBoarding = Dimming(seconds: 1, saturation: 0.5f, tint: 1);

    public static void Build(World world)
    {
        LobbyCameraBuilder.Build(world, Cast.PlaceOf(ModelType.Halixo));
        var room = world.CreateObject("Workshop").Transform;
        var scenery = new Material(LobbyLook.Scenery);
        RoomBuilder.BuildBack(room, scenery);
        var worlds = new SmallWorldBuilder(room, scenery);
        RobotArmBuilder.Build(worlds.Models, tableX: -20);
        foreach (var role in Cast.Roles)
            worlds.Build(role);
        RoomBuilder.BuildFront(room, scenery);
        LobbyGuidesBuilder.Build(room, worlds.Models);

        var looks = room.With<LobbyVisualController>(made =>
        {
            (made.ModelSelected, made.OnBoardingColorConfig) = (ModelSelected, OnBoarding);
            (made.LobbyTint, made.ModelTint) = (new Color(0.62f, 0.58f, 0.64f), new Color(0.64f, 0.6f, 0.66f));
            (made.DarkTint, made.LightTint) = (new Color(0.25f, 0.25f, 0.375f), new Color(0.75f, 0.75f, 0.625f));
        });
        room.With<LobbyRoot>(made => (made.VisualController, made.FidgetDelay, made.UpdateInterval, made.FidgetProbability) = (looks, 1.5f, 0.5f, 0.5f));
        room.With<Onboarding>();
    }

    private static LobbyColorAnimation Dimming(float seconds, float saturation, float tint) => new(
        seconds,
        Lobby: new(1, saturation, Motions.Gentle),
        LobbyTint: new(0, tint, Motions.Gentle),
        Models: new(1, saturation, Motions.Gentle),
        Background: new(0.5f, 0.5f - 0.3f * tint, Motions.Gentle));
}
