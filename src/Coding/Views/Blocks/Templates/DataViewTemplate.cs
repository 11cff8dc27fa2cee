/*
 * Builds the views of value blocks with an output point at the top and an icon. Only operators get
 * their input points here; a DataBlockView takes them from the slots of its background.
 */
using static Programming.BlockViewTemplate;

namespace Programming;

/// <summary>The views of blocks that give a value, without their bodies.</summary>
internal static class DataViewTemplate
{
    public static void Build(EngineObject home) => Build<DataBlockView>(home);

    public static void BuildOperator(EngineObject home)
    {
        var view = Build<OperatorBlockView>(home);
        // OperatorBlockView.Initialize looks up these two names and fails without them.
        for (var input = 0; input < 2; input++)
            AddPoint(view, BlockModelFactory.GetParameterSnapPointName(input), view.Point("Input").Bottom());
    }

    private static T Build<T>(EngineObject home)
        where T : BlockView, new()
    {
        var view = AddView<T>(home);
        AddPoint(view, BlockModelFactory.OutputSnapPointName, view.Point("TopAttachPoint").Top());
        AddIcon(view);
        return view;
    }
}
