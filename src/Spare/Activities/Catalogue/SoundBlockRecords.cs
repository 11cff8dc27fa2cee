/*
 * Nests plain data from a sound block down to its instructions: the canvas holds sequences, each
 * with a position and an object whose instructions pair an operation with its literal parameters.
 * Reference fields may be null, while a number that was left out can't be told from 0.
 */
namespace Halix;

// The records in which content tools describe a sound block. The app reads and writes none of them.
public sealed class AudioObject
{
    public int blockType;
    public string? operation;
    public string? displayName;
    public string? iconFilePath;
    public string? colorName;
    public ParametersObject[]? parameters;
    public CanvasObject? canvas;
}

public sealed class ParametersObject
{
    public string? name;
    public string? type;
    public int valueFlavour;
    public float defaultValue;
}

public sealed class CanvasObject
{
    public PositionedSequencesObject[]? positionedSequences;
    public PositionedDataBlocksObject[]? positionedDataBlocks;
    public ViewStateObject? viewState;
}

public sealed class PositionedSequencesObject
{
    public PositionVector? position;
    public PositionedObjectData? PositionedObject;
}

/// <summary>
/// Has no fields, so an array of these conveys nothing but its length.
/// </summary>
public sealed class PositionedDataBlocksObject;

public sealed class PositionedObjectData
{
    public InstructionsObject[]? instructions;
}

public sealed class InstructionsObject
{
    public string? operation;
    public float[]? literalParams;
}

public sealed class ViewStateObject
{
    public PositionVector? position;
    public float scale;
}

public sealed class PositionVector
{
    public float x;
    public float y;
}
