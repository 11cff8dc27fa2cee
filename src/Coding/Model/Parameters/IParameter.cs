namespace Programming;

/// <summary>
/// A parameter of one block. Its value comes from the data block plugged into it, or else from its own literal. Values
/// are read in a scope: that of the running thread, or the root scope for live displays.
/// </summary>
public interface IParameter
{
    IParameterDefinition ParameterDefinition { get; }

    IBlock Block { get; }

    /// <summary>Its index among the block's parameters.</summary>
    int Position { get; }

    /// <summary>None until something has been plugged in for the first time; the literal stands in then.</summary>
    IValueProvider? ActiveValue { get; set; }

    /// <summary>The literal.</summary>
    ISettableValueProvider DefaultValueProvider { get; }

    /// <summary>Tells whether the literal counts, at once and at every change.</summary>
    void SubscribeOnUsingDefaultVPChanged(Action<bool> callback);

    /// <summary>Tells whether to show the literal while a dragged block previews a snap onto this parameter.</summary>
    void SubscribeOnSnapPreview(Action<bool> callback);

    void OnSnapPreviewChanged(bool started);

    event Action<ValueFlavour?>? OnValueFlavourChanged;

    /// <summary>None until flavours have been worked out for its canvas.</summary>
    ValueFlavour? ValueFlavour { get; set; }

    object? RawValue(IValueReadAccess scope);

    float NumberValue(IValueReadAccess scope);

    /// <summary>Halves are rounded away from zero.</summary>
    int IntValue(IValueReadAccess scope);

    bool BooleanValue(IValueReadAccess scope);

    /// <summary>None unless the value is a text.</summary>
    string? StringValue(IValueReadAccess scope);

    IReadOnlyList<float>? FloatArrayValue(IValueReadAccess scope);
}
