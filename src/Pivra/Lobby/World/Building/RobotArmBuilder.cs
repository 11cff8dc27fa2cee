using Cardboard;

namespace Halix;

/// <summary>The cardboard arm at the table's end, which lifts a parcel off its belt, looks at it, and puts it back.</summary>
internal static class RobotArmBuilder
{
    private const string Shoulder = "Shoulder";
    private const string Elbow = Shoulder + "/Elbow";
    private const string Wrist = Elbow + "/Wrist";
    private const float Grip = 1;
    private const float LetGo = 5;

    public static void Build(LobbyLayer layer, float tableX)
    {
        var home = layer.Spot("Robot arm", layer.Behind(tableX), SmallWorldBuilder.FeetLine + 24);
        Image Piece(Component parent, string name) => LobbyLayer.Picture(parent, "Arm/" + name, layer.Material);

        Piece(home, "Base").Center(y: 90);
        Piece(home, "Parcel").Center(122, 58);
        var shoulder = home.Place("Shoulder").Center(-50, 104);
        Piece(shoulder, "Upper").Center(y: 90);
        var elbow = shoulder.Place("Elbow").Center(y: 180);
        Piece(elbow, "Lower").Center(y: 75);
        var wrist = elbow.Place("Wrist").Center(y: 150);
        Piece(wrist, "Parcel").Center(4, -70).Inactive();
        Piece(wrist, "Claw");

        home.With<LobbyBackgroundAudio>();
        var animator = home.Animated(new AnimatorPlan().State("Work", Work()));
        home.Following(() => animator.Speed = IsWatched(home) ? 1 : 0);
    }

    /// <summary>It works, and is heard, only while it is seen.</summary>
    private static bool IsWatched(RectTransform home) =>
        LobbyRoot.Instance is { SelectedModelButton: null } && LobbyCameraController.Instance.LobbyCamera.WorldToViewport(home.Position).X > -0.1f;

    private static Clip Work()
    {
        (float Time, float Shoulder, float Elbow)[] stops = [(0, 8, -96), (Grip, -30, -118), (2.2f, 14, -70), (3, 6, -58), (3.8f, 14, -70), (LetGo, -30, -118), (6, 8, -96)];
        Curve Through(Func<(float Time, float Shoulder, float Elbow), float> angle) => new([.. stops.Select(stop => new CurveKey(stop.Time, angle(stop)))]);
        static void Turn(RectTransform joint, float degrees) => joint.Turned(degrees);

        var clip = new Clip(11, isLooping: true)
            .Move<RectTransform>("Angle", Through(stop => stop.Shoulder), Turn, Shoulder)
            .Move<RectTransform>("Angle", Through(stop => stop.Elbow), Turn, Elbow)
            .Move<RectTransform>("Angle", Through(stop => -stop.Shoulder - stop.Elbow), Turn, Wrist)
            .Call<LobbyBackgroundAudio>(0.05f, static audio => audio.PlayRobotArm1())
            .Call<LobbyBackgroundAudio>(Grip, static audio => audio.PlayRobotArm2())
            .Call<LobbyBackgroundAudio>(2.2f, static audio => audio.PlayRobotArm3())
            .Call<LobbyBackgroundAudio>(3.8f, static audio => audio.PlayRobotArm4())
            .Call<LobbyBackgroundAudio>(LetGo, static audio => audio.PlayRobotArm5());
        foreach (var (time, isHeld) in new[] { (Grip, true), (LetGo, false) })
        {
            clip.Call<RectTransform>(time, parcel => parcel.Object.SetActive(isHeld), Wrist + "/Parcel");
            clip.Call<RectTransform>(time, parcel => parcel.Object.SetActive(!isHeld), "Parcel");
        }

        return clip;
    }
}
