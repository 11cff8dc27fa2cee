namespace Halix;

/// <summary>The models as they stand along the table, from the left.</summary>
internal static class Cast
{
    private const float Spacing = 4.3f;

    public static Role[] Roles { get; } =
    [
        new(ModelType.CreativeCanvas, 290, new(0.5f, 0.135f), new(0, 346), EAudioClip.CreativeCanvasActivation, EAudioClip.CreativeCanvasFidget,
            Fidget: new(1) { Flare = [20] },
            Reaction: new(0.7f) { Flare = [22, 0, 14], Lean = [3, -3] },
            Selected: new(1.1f) { Poses = "cheer portrait cheer portrait cheer", Lean = [4, -4, 4, -4], Hop = [10, 0, 10, 0, 10], Flare = [45, 20, 45], HasConfetti = true })
        {
            Bundle = "models/walker",
        },
        new(ModelType.GettingStarted, 372, new(0.5f, 0.245f), new(154, 252), EAudioClip.GettingStartedActivation, EAudioClip.GettingStartedFidget,
            Fidget: new(1.6f) { Poses = "roll portrait roll blink portrait roll portrait", Drive = [26, 26, -22], Spin = 1 },
            Reaction: new(0.7f) { Poses = "blink roll portrait", Drive = [20], Swing = [-50] },
            Selected: new(1.1f) { Poses = "roll cheer roll cheer cheer", Drive = [34, -30, -30], Lean = [0, -9, -7, 1], Hop = [0, 14, 10, 0], Spin = 2, HasConfetti = true }),
        new(ModelType.Halixo, 306, new(0.46f, 0.12f), new(112, 330), EAudioClip.HalixoActivation, EAudioClip.HalixoFidget,
            Fidget: new(1.8f) { Poses = "look look portrait wave portrait wave portrait wave portrait", Lean = [-2, 2, -2, 2], Swing = [14, -12, 8] },
            Reaction: new(0.8f) { Poses = "look look blink portrait", Lean = [-3], Swing = [16, -10] },
            Selected: new(1.1f) { Poses = "blink cheer cheer wave cheer cheer", Stretch = [-8, 6, 0, -6, 4, 0], Hop = [0, 26, 30, 0, 16, 0], Spin = 1, HasConfetti = true }),
        new(ModelType.Cat, 316, new(0.43f, 0.1f), new(122, 246), EAudioClip.LumboActivation, EAudioClip.LumboFidget,
            Fidget: new(2) { Poses = "look look portrait purr purr purr blink portrait", Stretch = [0, 0, -3, 1, -3, 1], Swing = [6, -5, 3] },
            Reaction: new(0.8f) { Poses = "look look look portrait", Stretch = [7, 0], Hop = [12, 0], Swing = [14, -10, 5] },
            Selected: new(1.1f) { Poses = "blink cheer cheer purr cheer purr", Stretch = [-9, 7, 0, -4, 0], Hop = [0, 30, 0, 0], Lean = [0, 0, 3, -3], Swing = [0, 24, -18, 10], HasConfetti = true }),
        new(ModelType.Guitar, 212, new(0.46f, 0.07f), new(92, 312), EAudioClip.GuitarActivation, EAudioClip.GuitarFidget,
            Fidget: new(1.6f) { Poses = "strum portrait strum blink strum portrait", Lean = [4, -4, 4, -4], Spin = 1 },
            Reaction: new(0.7f) { Poses = "strum blink portrait", Lean = [4, -3, 2], Flare = [14] },
            Selected: new(1.1f) { Poses = "strum cheer strum cheer strum cheer", Lean = [12, -12, 10, -8], Hop = [16, 0, 16, 0, 10], Spin = 2, Flare = [25], HasConfetti = true }),
        new(ModelType.Vehicle, 320, new(0.46f, 0.145f), new(130, 274), EAudioClip.VehicleActivation, EAudioClip.VehicleFidget,
            Fidget: new(1.8f) { Poses = "rest portrait cheer cheer portrait blink portrait", Drive = [18, 18, -10], Swing = [9, -9, 8, -8, 5], Flare = [35, 20, -30] },
            Reaction: new(0.7f) { Poses = "blink cheer portrait", Stretch = [-4, 3], Flare = [30], Swing = [10, -10] },
            Selected: new(1.1f) { Poses = "rest portrait cheer cheer cheer cheer", Drive = [28, -26, -20], Stretch = [-3, 3, -3, 3, -3], Flare = [30, -80, -80], HasConfetti = true }),
        new(ModelType.Factory, 336, new(0.5f, 0.145f), new(-142, 286), EAudioClip.FactoryActivation, EAudioClip.FactoryFidget,
            Fidget: new(1.8f) { Poses = "stamp work portrait stamp work portrait", Stretch = [-2, 1, 0, -2, 1], Spin = 1 },
            Reaction: new(0.7f) { Poses = "blink work portrait", Stretch = [3, -2], Swing = [-45] },
            Selected: new(1.1f) { Poses = "stamp work stamp work cheer cheer", Stretch = [-6, 4, -6, 7, 0], Spin = 2, HasConfetti = true }),
        new(ModelType.QuellithRemix, 390, new(0.47f, 0.14f), new(-150, 338), EAudioClip.QuellithActivation, EAudioClip.QuellithFidget,
            Fidget: new(1.6f) { Poses = "flap cheer flap cheer flap blink portrait", Hop = [8, 4, 14, 6], Swing = [8, -8, 8, -8] },
            Reaction: new(0.7f) { Poses = "flap cheer portrait", Stretch = [4, -2], Swing = [10, -8] },
            Selected: new(1.1f) { Poses = "flap cheer flap cheer flap cheer cheer", Hop = [22, 18, 44, 30], Lean = [3, -4], Swing = [12, -12, 12, -12, 12], HasConfetti = true }),
        new(ModelType.BrennicRemix, 372, new(0.5f, 0.18f), new(116, 290), EAudioClip.BrennicActivation, EAudioClip.BrennicFidget,
            Fidget: new(1.8f) { Poses = "spin portrait cheer portrait spin blink portrait", Drive = [-14, 12], Spin = 1 },
            Reaction: new(0.7f) { Poses = "blink spin portrait", Drive = [4, -4, 4, -4], Swing = [30] },
            Selected: new(1.1f) { Poses = "spin cheer spin cheer spin cheer", Drive = [26, -30], Lean = [0, -5, 2], Spin = 1, Flare = [30], HasConfetti = true }),
    ];

    /// <summary>The first pan ends on the getting-started model.</summary>
    public static float PlaceOf(ModelType model) => -LobbyCameraBuilder.TableLength / 4 + Spacing * (IndexOf(model) - IndexOf(ModelType.GettingStarted));

    /// <summary>The next two to each side, the nearer ones sooner.</summary>
    public static ReactionAnimation[] NeighboursOf(ModelType model) =>
    [
        .. from other in Roles
           let steps = Math.Abs(IndexOf(other.Model) - IndexOf(model))
           where steps is 1 or 2
           select new ReactionAnimation(other.Model, 0.18f * steps),
    ];

    private static int IndexOf(ModelType model) => Array.FindIndex(Roles, role => role.Model == model);
}
