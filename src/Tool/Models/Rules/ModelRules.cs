/*
 * Checks a model against the kit and against its own motions, and words each fault as a sentence
 * for the reader. FindFaults gathers the results of one query for each kind of fault, and Enforce
 * turns them into a single exception. The queries share the list of bricks, whose order counts as
 * the order of building: what comes before a brick is what is there to hold it or to be in its
 * way.
 */
using System.Numerics;
using Tool.Models.Bricks;

namespace Tool.Models.Rules;

/// <summary>Tells why a model could not be built from one kit, or would not move as its text says.</summary>
internal sealed class ModelRules(Model model)
{
    /// <summary>
    /// Five are still allowed; the sixth makes a step too long.
    /// </summary>
    public const int MostBricksInStep = 5;

    private readonly List<Brick> bricks = [.. model.Bricks];

    /// <summary>
    /// An empty list means that the model passes. Collisions is lazy, so taking one stops the sweep
    /// of a group at its first hit instead of listing every angle after it.
    /// </summary>
    public List<string> FindFaults() =>
    [
        .. LongSteps(),
        .. SpareDevices(),
        .. Overlaps(),
        .. LooseBricks(),
        .. model.Groups.Values.SelectMany(group => WrongDrive(group).Concat(Collisions(group).Take(1))),
        .. SwappedWheels(),
        .. ImpossiblePoses(),
        .. UnpluggedDevices(),
    ];

    /// <exception cref="FormatException">With all that is wrong, a line each.</exception>
    public void Enforce()
    {
        // Equal sentences are told once.
        if (FindFaults() is [_, ..] faults)
            throw new FormatException(string.Join('\n', faults.Distinct().Select(fault => $"{model.Name}: {fault}")));
    }

    /// <summary>The teeth of two gears may reach into each other by half a cell.</summary>
    private static bool Clash(Solid one, Solid other) => one.Overlaps(other)
        && !(one.Shape == Shapes.Gear && other.Shape == Shapes.Gear && Vector3.Distance(one.Bounds.Middle, other.Bounds.Middle) > one.Half.X + other.Half.X - 0.6f);

    private IEnumerable<string> LongSteps() => model.Stages.SelectMany(stage => stage.Steps)
        .Where(step => step.Count > MostBricksInStep)
        .Select(step => $"The step with {step[0]} adds more than {MostBricksInStep} bricks.");

    /// <summary>
    /// The first of each shape is the one in the kit, so three motors give two faults.
    /// </summary>
    private IEnumerable<string> SpareDevices() => bricks.Where(brick => brick.Shape.IsDevice).GroupBy(brick => brick.Shape)
        .SelectMany(same => same.Skip(1))
        .Select(spare => $"The kit has one {spare.Shape.Name}: {spare} is one too many.");

    /// <summary>
    /// Looking only at earlier bricks meets each pair once and blames the later one. Clash lets
    /// gears mesh: two with a half width of 1.5 pass when their middles are more than 2.4 apart.
    /// </summary>
    private IEnumerable<string> Overlaps() =>
        from brick in bricks
        from earlier in Before(brick)
        where Clash(brick.Solid, earlier.Solid)
        select $"There is no room for {brick}: it overlaps {earlier}.";

    /// <summary>The first brick lies on the table until others lift it. A moving brick holds on to its own group only.</summary>
    private IEnumerable<string> LooseBricks() =>
        from brick in bricks.Skip(1)
        where brick.Group is null ? brick.Place.Min.Y != 0 : brick != model.AxleOf(model.Groups[brick.Group])
        where !Before(brick).Any(earlier => earlier.Group == brick.Group && earlier.Solid.Touches(brick.Solid))
        select $"Nothing holds {brick}: it hangs in the air.";

    private IEnumerable<string> WrongDrive(Group group)
    {
        var (axle, bearing) = (model.AxleOf(group), model.BearingOf(group));
        // A group without a bearing fails whatever its drive is, and the arms of the switch can
        // rely on having one.
        var isDriven = bearing is not null && group.Drive switch
        {
            Drive.A => bearing.Shape == Devices.Hub && SitsOn(bearing.Across),
            Drive.B => bearing.Shape == Devices.Hub && SitsOn(-bearing.Across),
            Drive.Motor => bearing.Shape == Devices.Motor && SitsOn(bearing.Facing),
            Drive.Gear => model.GearBefore(group) is not null,
            _ => true,
        };
        if (!isDriven)
            yield return $"The group \"{group.Name}\" is not on its drive ({group.Drive}): {axle} must sit on it with the middle of its back.";

        // The cross product is zero only when the middles lie on one line along the side. For the
        // side (1, 0, 0) an offset of (2, 0, 0) passes and (2, 0.5, 0) doesn't.
        bool SitsOn(Vector3 side) => axle.Facing == side && Vector3.Cross(axle.Place.Middle - bearing.Place.Middle, side) == Vector3.Zero;
    }

    /// <summary>Steering to the left slows A. On that side its forwards also rolls the model to the front, and so does B's on the other.</summary>
    private IEnumerable<string> SwappedWheels() =>
        from @group in model.Groups.Values
        let axle = model.AxleOf(@group)
        where @group.Drive == Drive.A && axle.Shape == Shapes.Wheel && axle.Facing != Vector3.UnitX
        select $"The model would not drive as it is steered: {axle} is on A, and must be its own left one. A hub that looks back stands on its head for that.";

    /// <summary>
    /// All bricks are placed for each pose, since one group may turn others with it. Only those
    /// that have left their built place are tested, against every brick of another group, so
    /// overlaps at rest are left to Overlaps.
    /// </summary>
    private IEnumerable<string> Collisions(Group group) =>
        from pose in @group.Sweep
        let solids = bricks.ConvertAll(brick => brick.Placed(model.MotionOf(brick, pose), default))
        from moved in solids.Where(solid => solid.ToWorld != solid.Brick!.Solid.ToWorld)
        from other in solids
        where other.Brick!.Group != moved.Brick!.Group && Clash(moved, other)
        select $"The group \"{@group.Name}\" can't turn to {pose.Angles[@group.Name]:0}°: {moved.Brick} hits {other.Brick}.";

    /// <summary>
    /// Each name in a pose must be that of a group, as its swing is looked up there.
    /// </summary>
    private IEnumerable<string> ImpossiblePoses() =>
        from pose in model.Poses
        from angle in pose.Value.Angles
        where !model.Groups[angle.Key].Reaches(angle.Value)
        select $"The pose \"{pose.Key}\" turns \"{angle.Key}\" further than it swings.";

    /// <summary>
    /// The hub is passed over because the cables end at it.
    /// </summary>
    private IEnumerable<string> UnpluggedDevices() => bricks
        .Where(brick => brick.Shape.IsDevice && brick.Shape != Devices.Hub && model.Cables.All(cable => cable.Device != brick))
        .Select(device => $"No cable gets from {device} to the hub: both must stand still, with a gap that leads from one to the other.");

    /// <summary>
    /// The first brick has none before it, which is why LooseBricks skips it.
    /// </summary>
    private IEnumerable<Brick> Before(Brick brick) => bricks.Take(bricks.IndexOf(brick));
}
