namespace Programming;

/// <summary>The side of a scope that values are read in.</summary>
public interface IValueReadAccess
{
    /// <summary>How many scopes it is nested in.</summary>
    ushort ScopeDepth { get; }

    ExecutionEnvironment Environment { get; }

    /// <summary>The value that the enclosing composite block was given for a parameter.</summary>
    /// <param name="parameterNr">From 1.</param>
    object? EvaluateParameterSource(int parameterNr);

    IVariableScope LocalVariableScope { get; }

    IVariableScope GlobalVariableScope { get; }
}
