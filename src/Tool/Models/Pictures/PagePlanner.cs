using System.Numerics;
using Tool.Models.Bricks;
using Tool.Models.Rendering;
using Tool.Models.Rules;

namespace Tool.Models.Pictures;

/// <summary>Makes a page of each step and each cable, turns the model as seldom as it can, and parts a step whose bricks no one side shows.</summary>
internal sealed class PagePlanner
{
    /// <summary>How much of what a brick would show on its own must be seen.</summary>
    private const float LeastShare = 0.36f;

    private const float Tilt = 30;

    private readonly Model model;
    private readonly List<Brick> built = [];
    private readonly List<Cable> plugged = [];
    private readonly List<Page> pages = [];
    private readonly View[] sides;
    private View view;

    private PagePlanner(Model model)
    {
        this.model = model;
        var turn = Math.Clamp(model.View.Turn, 32, 58);
        sides = [new(turn, Tilt), new(-turn, Tilt), new(180 - turn, Tilt), new(turn - 180, Tilt)];
        view = sides[0];
    }

    /// <exception cref="FormatException">A brick or a cable is hidden from all sides.</exception>
    public static List<Page> Plan(Model model)
    {
        var planner = new PagePlanner(model);
        foreach (var stage in model.Stages)
        {
            planner.view = planner.sides[0];
            foreach (var step in stage.Steps)
            {
                planner.Add(stage, step);
                foreach (var cable in model.CablesAmong(planner.built).Except(planner.plugged).ToList())
                    planner.PlugIn(stage, cable);
            }
        }

        return planner.pages;
    }

    /// <summary>A pair stays on one page if it can.</summary>
    private void Add(BuildStage stage, List<Brick> step)
    {
        foreach (var count in Enumerable.Range(1, step.Count).Reverse().OrderBy(count => count < step.Count && step[count].Line == step[count - 1].Line))
        {
            var added = step[..count];
            if (SideFor(added) is not { } side)
                continue;

            built.AddRange(added);
            TurnPage(stage, added, side);
            if (count < step.Count)
                Add(stage, step[count..]);

            return;
        }

        throw new FormatException($"{model.Name}: No side shows {step[0]}. Build it before what hides it.");
    }

    /// <summary>From the side that shows most of the plug on the hub, and of the cable. If that hides the other end, a page before shows it.</summary>
    private void PlugIn(BuildStage stage, Cable cable)
    {
        var pieces = cable.Pieces().ToList();
        var seen = sides.ToDictionary(side => side, side =>
        {
            var owners = new DepthMap([.. pieces, .. built.Select(brick => brick.Solid)], Frame.Around(pieces, side, 16, 0)).Owners;
            return MathF.Sqrt(owners.Count(owner => owner >= 0 && owner < pieces.Count)) * (5 + owners.Count((short)(pieces.Count - 1)));
        });
        if (seen.Values.Max() == 0)
            throw new FormatException($"{model.Name}: No side shows the cable of {cable.Device}. Leave it more room.");

        plugged.Add(cable);
        var hubSide = BestOf(seen);
        var start = sides.ToDictionary(side => side, side => ShareSeen(pieces[^2], side) + 0.5f * ShareSeen(cable.Device.Solid, side));
        if (ShareSeen(pieces[^2], hubSide) < LeastShare && start[hubSide] < 0.6f * start.Values.Max())
            TurnPage(stage, [], BestOf(start), cable, Plug.Device);

        TurnPage(stage, [], hubSide, cable);
    }

    private View BestOf(Dictionary<View, float> scores) => scores[view] >= 0.7f * scores.Values.Max() ? view : sides.MaxBy(side => scores[side])!;

    private float ShareSeen(Solid solid, View side)
    {
        var frame = Frame.Around([solid], side, 16, 0);
        var among = new DepthMap([solid, .. built.Select(brick => brick.Solid).Where(other => other != solid)], frame);
        return (float)among.Owners.Count((short)0) / new DepthMap([solid], frame).Owners.Count((short)0);
    }

    private void TurnPage(BuildStage stage, List<Brick> added, View side, Cable? cable = null, Plug plug = Plug.Hub)
    {
        pages.Add(new Page(stage, added, [.. built], side, IsTurned: side != view && pages.Count > 0)
        {
            Plugged = cable,
            Plug = plug,
            IsContinued = cable is not null && cable == pages[^1].Plugged,
            Cables = [.. plugged],
        });
        view = side;
    }

    /// <summary>The present side, unless another shows the bricks much better.</summary>
    private View? SideFor(List<Brick> added)
    {
        var shares = sides.ToDictionary(side => side, side => LeastShareSeen(added, side));
        var best = shares.Values.Max();
        if (best < LeastShare)
            return null;

        return shares[view] >= MathF.Max(LeastShare, 0.62f * best) ? view : sides.First(side => shares[side] >= MathF.Max(LeastShare, 0.9f * best));
    }

    private float LeastShareSeen(List<Brick> added, View side)
    {
        List<Solid> solids = [.. added.Concat(built).Select(brick => brick.Solid)];
        var frame = Frame.Around(solids[..added.Count], side, 8, 0);
        var seen = new DepthMap(solids, frame).Owners;
        return added.Select((brick, index) => Clarity(brick, side) * seen.Count((short)index) / new DepthMap([brick.Solid], frame).Owners.Count((short)0)).Min();
    }

    /// <summary>From behind, nobody can tell which way up a device goes.</summary>
    private static float Clarity(Brick brick, View side) => brick.Shape.IsDevice && Vector3.Dot(brick.Facing, side.Toward with { Y = 0 }) < 0 ? 0.4f : 1;
}
