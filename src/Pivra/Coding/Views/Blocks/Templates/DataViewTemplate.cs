/*
 * Builds a view with its output point and icon through one generic method, to which BuildOperator
 * adds two input points.
 */
using System.Numerics;
using static Programming.BlockViewTemplate;

namespace Programming;

/// <summary>The views of blocks that give a value, without their bodies.</summary>
internal static class DataViewTemplate
{
    public static void Build(EngineObject home) => Build<DataBlockView>(home);

    public static void BuildOperator(EngineObject home)
    {
        var view = Build<OperatorBlockView>(home);
        // Both inputs start at the middle of the lower edge and share an object name. Only the
        // snap point name, made from 0 or 1, tells them apart.
        for (var input = 0; input < 2; input++)
        {
            view.AddPlace(
                AddPoint(home.Transform, "Input", BlockModelFactory.GetParameterSnapPointName(input), new Vector2(0.5f, 0)));
        }
    }

    private static T Build<T>(EngineObject home)
        where T : BlockView, new()
    {
        var view = home.AddComponent<T>().PinnedTo(TopLeft, Vector2.Zero, Vector2.Zero);
        // This AddPlace takes a snap point's definition; the one in Pieces makes an empty child.
        view.AddPlace(AddPoint(home.Transform, "TopAttachPoint", BlockModelFactory.OutputSnapPointName, new Vector2(0.5f, 1)));
        view.IconImage = AddIcon(home.Transform, new Vector2(0.5f));
        return view;
    }
}
