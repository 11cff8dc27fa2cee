/*
 * Checks that the blocks on a canvas snap together and have the lanes they need.
 * ValidateInstructions and ValidateInstruction call each other to go down through nested lanes,
 * and hand reporters over to ValidateParameters. The special sequences are only lists of type
 * names, so they take a path of their own. As the first fault throws, the order of the steps
 * decides which one is told.
 */
using Programming.Persistence;

namespace Programming.ProgramValidation;

internal sealed partial class ProgramValidator
{
    /// <param name="context">None for the main canvas.</param>
    private void ValidateCanvas(PCanvas canvas, CanvasContext? context)
    {
        foreach (var strip in canvas.positionedSequences)
            ValidateSequence(strip.PositionedObject, context);
        foreach (var expression in canvas.positionedDataBlocks)
            ValidateExpression(expression.PositionedObject, context);
    }

    private void ValidateSequence(PSequence sequence, CanvasContext? context)
    {
        // Only a strip lying on the canvas must have an instruction. Lanes go straight to
        // ValidateInstructions, where an empty one passes.
        if (sequence.instructions.Count == 0)
            throw new ProgramValidationException("Sequence cannot be empty");
        ValidateInstructions(sequence, context, isInner: false);
    }

    private void ValidateInstructions(PSequence sequence, CanvasContext? context, bool isInner)
    {
        IInstructionBlockDefinition? previous = null;
        foreach (var instruction in sequence.instructions)
        {
            var definition = ValidateInstruction(instruction, context);
            // The first block of a lane hangs on its parent and needs a flow-in point; the first
            // of a strip has nothing above it and may lack one.
            if (previous is null && isInner && !definition.Shape.HasFlowInSnapPoint())
                throw new ProgramValidationException($"Invalid snap: <parent> -> \"{instruction.operation}\"");
            // Both sides must fit. For A, B, C the pairs A-B and B-C are tested, so a block
            // without a flow-out point can only come last.
            if (previous is not null && !(previous.Shape.HasFlowOutSnapPoint() && definition.Shape.HasFlowInSnapPoint()))
                throw new ProgramValidationException($"Invalid snap: \"{previous.TypeName}\" -> \"{instruction.operation}\"");
            previous = definition;
        }
    }

    private IInstructionBlockDefinition ValidateInstruction(PInstruction instruction, CanvasContext? context)
    {
        var definition = ValidateInstructionOperation(instruction.operation, context);
        ValidateParameters(definition.ParameterDefinitions, instruction, context);

        var lanes = instruction.innerSequences ?? [];
        // A missing list counts as 0 lanes, which suits only a block that has none.
        if (lanes.Count != definition.NumberOfInnerSequences)
        {
            throw new ProgramValidationException(
                $"Block \"{instruction.operation}\" has wrong number of inner sequences ({lanes.Count} vs expected {definition.NumberOfInnerSequences})");
        }

        foreach (var lane in lanes)
            ValidateInstructions(lane, context, isInner: true);
        return definition;
    }

    /// <summary>Runs without a canvas, so its blocks stand alone.</summary>
    private void ValidateSpecialSequence(List<string>? typeNames, string name)
    {
        foreach (var typeName in typeNames ?? [])
        {
            var definition = ResolveSpecialInstruction(typeName, name);
            if (!definition.Shape.HasFlowInSnapPoint())
                throw new ProgramValidationException($"In {name} sequence: Not an instruction block: \"{typeName}\"");
            // A bare type name has no place for values or lanes, so blocks that take either are
            // refused.
            if (definition.ParameterDefinitions.Count > 0)
                throw new ProgramValidationException($"In {name} sequence: Block \"{typeName}\" is not allowed because it takes parameters");
            if (definition.NumberOfInnerSequences > 0)
                throw new ProgramValidationException($"In {name} sequence: Block \"{typeName}\" is not allowed because it has inner sequences");
        }
    }

    private IInstructionBlockDefinition ResolveSpecialInstruction(string typeName, string sequenceName)
    {
        try
        {
            // The empty context has no parameters and 0 lanes, so parameter and strip blocks are
            // refused here.
            return ValidateInstructionOperation(typeName, CanvasContext.Empty);
        }
        catch (ProgramValidationException error)
        {
            // Puts the sequence's name in front, as in: In backdrop sequence: Unknown block: "X".
            throw new ProgramValidationException("In " + sequenceName + " sequence: " + error.Message, error);
        }
    }
}
