using Modules.SnapSystem;

namespace Programming;

/// <summary>A block that gives a value: a reporter or an operator.</summary>
public interface IDataBlock : IBlock
{
    IDataBlockDefinition DataBlockDefinition { get; }

    /// <summary>None when the block's type has no implementation.</summary>
    IValueProvider? ParameterValueProvider { get; set; }

    ParameterValueType ValueType { get; }

    ValueFlavour CurrentValueFlavour { get; }

    /// <summary>Shows the block's live value on the canvas.</summary>
    IOutputDisplay? OutputDisplay { get; set; }

    /// <summary>The point by which it plugs into a parameter.</summary>
    SnapPoint GetTopSnapPoint();

    IOutputValueFlavourRule ValueFlavourRule { get; }

    /// <summary>Whether it is plugged into nothing.</summary>
    bool IsRootOfExpression { get; }
}
