using System.Globalization;
using System.Text;
using Modules.SnapSystem;
using Modules.SnapSystem.Formula;
using Programming;

namespace Tool.Words;

/// <summary>Describes a block by its snap points: room above or left, below or right, and away from it; then what is there.</summary>
internal static class BlockWords
{
    public static string Describe(IBlock block)
    {
        var text = new StringBuilder(block.Name());
        if (block is IDataBlock data)
            text.Append($" gives {data.ValueType}, {ValueFlavour.ToString(new ValueFlavourCalculator.CalculatorInstance().CalculateOutputValueFlavour(data))}");
        foreach (var point in block.SnapPoints)
            text.Append('\n').Append(Describe(point));
        return text.ToString();
    }

    private static string Describe(SnapPoint point)
    {
        var size = new NormalFormulaEnvironment().Evaluate(point);
        var line = string.Create(CultureInfo.InvariantCulture, $"  {point.Name,-13} {size.Side1,5} {size.Side2,5} {size.Depth,5}");
        if (point.Behaviour is DataSocketBehaviour socket)
            line += "  " + Describe(socket.Parameter);
        return point.IsConnected ? $"{line}  → {point.ConnectedTo!.FullName}" : line;
    }

    private static string Describe(IParameter parameter)
    {
        var flavour = new ValueFlavourCalculator.CalculatorInstance().CalculateValueFlavour(parameter);
        return string.Create(CultureInfo.InvariantCulture, $"{parameter.ParameterDefinition.Name} = {parameter.DefaultValueProvider.Value} {ValueFlavour.ToString(flavour)}");
    }
}
