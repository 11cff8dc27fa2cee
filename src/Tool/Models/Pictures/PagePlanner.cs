using System.Numerics;
using Tool.Models.Bricks;
using Tool.Models.Rendering;

namespace Tool.Models.Pictures;

/// <summary>Makes a page of each step, turns the model as seldom as it can, and parts a step whose bricks no one side shows.</summary>
internal sealed class PagePlanner
{
    /// <summary>How much of what a brick would show on its own must be seen.</summary>
    private const float LeastShare = 0.36f;

    private const float Tilt = 30;

    private readonly List<Brick> built = [];
    private readonly List<Page> pages = [];
    private readonly View[] sides;
    private View view;

    private PagePlanner(Model model)
    {
        var turn = Math.Clamp(model.View.Turn, 32, 58);
        sides = [new(turn, Tilt), new(-turn, Tilt), new(180 - turn, Tilt), new(turn - 180, Tilt)];
        view = sides[0];
    }

    /// <exception cref="FormatException">A brick is hidden from all sides.</exception>
    public static List<Page> Plan(Model model)
    {
        var planner = new PagePlanner(model);
        foreach (var stage in model.Stages)
        {
            planner.view = planner.sides[0];
            foreach (var step in stage.Steps)
                planner.Add(model, stage, step);
        }

        return planner.pages;
    }

    private void Add(Model model, BuildStage stage, List<Brick> step)
    {
        for (var count = step.Count; count > 0; count--)
        {
            var added = step[..count];
            if (SideFor(added) is not { } side)
                continue;

            built.AddRange(added);
            pages.Add(new Page(stage, added, [.. built], side, side != view));
            view = side;
            if (count < step.Count)
                Add(model, stage, step[count..]);

            return;
        }

        throw new FormatException($"{model.Name}: No side shows {step[0]}. Build it before what hides it.");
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
