using System.Numerics;
using Cardboard;
using Pivra.Services.Sync;

namespace Halix;

/// <summary>Stands each model in its cardboard world: a ground, a back with a prop that moves, and small things in front.</summary>
internal sealed class SmallWorldBuilder
{
    /// <summary>Where the models' feet are seen, from the screen's top.</summary>
    public const float FeetLine = 646;

    private readonly LobbyLayer grounds;
    private readonly LobbyLayer backs;
    private readonly LobbyLayer fronts;

    public SmallWorldBuilder(Transform room, Material scenery)
    {
        grounds = new LobbyLayer(room, "Grounds", depth: 0, scenery);
        backs = new LobbyLayer(room, "Backs", depth: 0.3f, scenery);
        Models = new LobbyLayer(room, "Models", depth: 0, scenery);
        fronts = new LobbyLayer(room, "Fronts", depth: -0.25f, scenery);
    }

    public LobbyLayer Models { get; }

    public void Build(Role role)
    {
        var (paint, plastic) = (new Material(LobbyLook.Scenery), new Material(LobbyLook.Models));
        RectTransform SpotOn(LobbyLayer layer) => layer.Spot(role.Model.ToString(), layer.Behind(Cast.PlaceOf(role.Model)), FeetLine);
        Image Piece(RectTransform spot, string name) => LobbyLayer.Picture(spot, $"{role.Model}/{name}", paint);

        var (back, home, front) = (SpotOn(backs), SpotOn(Models), SpotOn(fronts));
        Piece(SpotOn(grounds), "Ground").Center(y: -12);
        Piece(back, "Back").Center(y: 218);
        Piece(front, "Front").Center(y: 7);
        var body = home.Place("Chassis").Picture("Body", sprite: null).Center(width: role.Width).HeldAt(role.Feet.X, role.Feet.Y);
        (body.Material, body.Enabled) = (plastic, false);

        var isTheatre = role.Model == ModelType.CreativeCanvas;
        if (isTheatre)
            BuildCurtain(home, Piece);
        if (role.Model == ModelType.Halixo)
            BuildRadioScreen(back);

        var prop = Piece(isTheatre ? home : back, "Prop").Center(role.Prop.X, role.Prop.Y);
        if (isTheatre)
            InboxBuilder.BuildLobbyParcel(front);
        var confetti = BuildConfetti(isTheatre ? front : back, role);
        home.With<Puppet>(made => (made.Bundle, made.Body, made.Prop, made.Confetti) = (role.Bundle, body, prop, confetti));
        var button = BuildButton(home, role);
        home.With<Limelight>(made => (made.Button, made.Materials) = (button, [paint, plastic]));
    }

    private static ModelButton BuildButton(RectTransform home, Role role)
    {
        var animator = home.Animated(Act.Plan(role.Fidget, role.Reaction, role.Selected, blinkEvery: 4.3f + 0.47f * (int)role.Model));
        var zoom = home.Transform.AddChild<Transform>("Zoom");
        zoom.LocalPosition = new Vector3(0, 196, -740);
        home.With<HitBox>(made => made.Box = new Box(new Vector3(0, 165, 0), new Vector3(380, 450, 2)));
        return home.With<ModelButton>(made =>
        {
            (made.Model, made.Animator, made.SelectedZoomPosition) = (role.Model, animator, zoom);
            (made.Clip, made.FidgetClip, made.DelayMenuTime) = (role.Sound, role.FidgetSound, role.Selected.Seconds);
            made.ReactionModels = Cast.NeighboursOf(role.Model);
            if (role.Model == ModelType.GettingStarted)
                made.SetupMode = UICardboardBackground.ECardboardSetupMode.Compact;
        });
    }

    private static ParticleBurst BuildConfetti(RectTransform spot, Role role) => spot.Add<ParticleBurst>("Confetti", made =>
    {
        made.Sprite = spot.World.Sprite($"Lobby/{role.Model}/Confetti");
        (made.Count, made.Size, made.Speed, made.Lifetime, made.Gravity) = (24, 66, 520, 1.3f, new Vector2(0, -260));
    }).Center(y: 280, width: 260, height: 120);

    /// <summary>Down, it takes the taps on the stage; up, those on the frame's top.</summary>
    private static void BuildCurtain(RectTransform home, Func<RectTransform, string, Image> piece)
    {
        const float Rise = 246;
        var stage = home.Place("Curtain").Center(y: 132, width: 290, height: 300).Clipping();
        piece(stage, "Curtain");
        piece(home, "Frame").Center(y: 185);
        stage.With<HitBox>();

        // Whole units: the clip never quite stands still, and what creeps is drawn again in every frame.
        var movement = new Clip(1)
            .Move<RectTransform>("Rise", Curve.Linear(0, 0, 1, Rise), static (cloth, y) => cloth.AnchoredPosition = new Vector2(0, MathF.Round(y)), "Curtain")
            .Move<HitBox>("Reach", Curve.Linear(0, -150, 1, 90), static (hit, y) => hit.Box = Box.FromMinMax(new(-145, y, -8), new(145, 150, -4)));
        var animator = stage.Animated(new AnimatorPlan().State("CurtainMovement", movement));
        stage.With<PortalCurtainObject>(made => (made.Animator, made.Duration) = (animator, 0.8f));
    }

    private static void BuildRadioScreen(RectTransform back)
    {
        const string Signal = "_NoiseTex";
        Texture[] frames = [.. Enumerable.Range(0, 4).Select(i => back.World.Sprite($"Lobby/Halixo/Signal{i}").Texture)];
        var screen = back.Area("Radio", Color.White).Center(150, 86, width: 40, height: 28).PassingHits();
        var material = screen.Material = new Material(new TiledLook(Signal)) { [Signal] = frames[0] };
        screen.With<TimedMaterialPropertySetter>(made => (made.Material, made.MaterialKey, made.NoiseTextures) = (material, Signal, frames));
    }
}
