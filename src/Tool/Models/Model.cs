using System.Numerics;
using Tool.Models.Bricks;
using Tool.Models.Rendering;
using Tool.Models.Rules;

namespace Tool.Models;

/// <summary>Something built of bricks, as its text tells it.</summary>
internal sealed class Model(string name)
{
    public string Name => name;

    public List<BuildStage> Stages { get; } = [];

    public Dictionary<string, Group> Groups { get; } = [];

    /// <summary>The first is the one of its portrait.</summary>
    public OrderedDictionary<string, Pose> Poses { get; } = [];

    /// <summary>The side from which it looks best.</summary>
    public View View { get; set; } = new(28, 18);

    public Pose Portrait => Poses.Values.FirstOrDefault() ?? Pose.AsBuilt;

    /// <summary>All of them, in the order of building.</summary>
    public IEnumerable<Brick> Bricks => Stages.SelectMany(stage => stage.Bricks);

    public Brick? Hub => Bricks.FirstOrDefault(brick => brick.Shape == Devices.Hub);

    /// <summary>The cable of the motor and that of the sensor, where a way was found.</summary>
    public IReadOnlyList<Cable> Cables => field ??= CableLayer.Lay(this);

    /// <summary>The model itself when a stage is done, without what lies beside it.</summary>
    public IEnumerable<Brick> BricksAfter(BuildStage stage) => Stages.Take(Stages.IndexOf(stage) + 1).SelectMany(done => done.Bricks).Where(brick => !brick.IsBeside);

    /// <summary>The model as it is to be drawn: whole, or only some of its bricks.</summary>
    public List<Solid> Solids(Pose pose, IEnumerable<Brick>? only = null)
    {
        var bricks = (only ?? Bricks).ToList();
        var mood = new Mood(pose.EyesShut, pose.Light, AngleOn(Drive.A, pose), AngleOn(Drive.B, pose));
        return [.. bricks.Select(brick => brick.Placed(MotionOf(brick, pose), mood)), .. CablesAmong(bricks).SelectMany(cable => cable.Pieces())];
    }

    /// <summary>The cables that have both their ends among some bricks.</summary>
    public IEnumerable<Cable> CablesAmong(IReadOnlyCollection<Brick> bricks) => Cables.Where(cable => bricks.Contains(cable.Device) && bricks.Contains(Hub));

    /// <summary>The first brick of a group: the group turns around the line through its middle and its face.</summary>
    public Brick AxleOf(Group group) => Bricks.First(brick => brick.Group == group.Name);

    /// <summary>The earlier brick on which a group turns: the one behind its axle.</summary>
    public Brick? BearingOf(Group group)
    {
        var axle = AxleOf(group);
        var behind = axle.Place.Middle - axle.Facing * (axle.Size.Z / 2 + 0.25f);
        return Bricks.TakeWhile(brick => brick != axle).FirstOrDefault(brick => brick.Solid.DistanceTo(behind) < 0);
    }

    public Matrix4x4 MotionOf(Brick? brick, Pose pose)
    {
        if (brick?.Group is null)
            return Matrix4x4.Identity;

        var group = Groups[brick.Group];
        var axle = AxleOf(group);
        return Matrix4x4.CreateTranslation(-axle.Place.Middle)
            * Matrix4x4.CreateFromAxisAngle(axle.Facing, float.DegreesToRadians(AngleOf(group, pose)))
            * Matrix4x4.CreateTranslation(axle.Place.Middle)
            * MotionOf(BearingOf(group), pose);
    }

    /// <summary>The gear that turns a group's gear: the first one before it that it touches.</summary>
    public Brick? GearBefore(Group group)
    {
        var gear = AxleOf(group);
        return Bricks.TakeWhile(brick => brick != gear).FirstOrDefault(other =>
            other is { Group: not null } && other.Shape == Shapes.Gear && gear.Shape == Shapes.Gear && other.Facing == gear.Facing
            && Vector3.Distance(other.Place.Middle, gear.Place.Middle) <= (other.Size.X + gear.Size.X) / 2);
    }

    private float AngleOf(Group group, Pose pose) => group.Drive == Drive.Gear && GearBefore(group) is { } driver
        ? -AngleOf(Groups[driver.Group!], pose) * driver.Size.X / AxleOf(group).Size.X
        : pose.Angles.GetValueOrDefault(group.Name);

    private float AngleOn(Drive drive, Pose pose) => Groups.Values.Where(group => group.Drive == drive).Sum(group => AngleOf(group, pose));
}
