/*
 * Builds the stored form of instructions, value expressions and canvases from short nested calls,
 * and registers composite blocks made from such records. Step takes plain literals, whereas Fed
 * and Operator take further data blocks as their inputs. Running or Giving then wraps the outcome
 * in a canvas, which goes into a definition for Define.
 */
using System.Numerics;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Execution;

/// <summary>Writes down composite blocks as a project stores them.</summary>
internal static class StoredBlocks
{
    /// <summary>Makes these the project's own blocks.</summary>
    public static void Define(params PCompositeBlockDefinition[] records) =>
        BlockDefinitionManager.Instance.SetCustomBlockSet(records.Select(BlockModelFactory.CreateCompositeBlockDefinition).ToList());

    /// <summary>
    /// Each inner array becomes a sequence of its own, so a single array of two steps gives a
    /// canvas with one strip of two instructions.
    /// </summary>
    public static PCanvas Running(params PInstruction[][] strips) =>
        new([.. strips.Select(strip => new Positioned<PSequence>(new PSequence { instructions = [.. strip] }, Vector2.Zero))], null, null);

    public static PCanvas Giving(PDataBlock expression) => new(null, [new Positioned<PDataBlock>(expression, Vector2.Zero)], null);

    public static PInstruction Step(string typeName, params object?[] literals) => new(typeName, literals);

    public static PInstruction Fed(string typeName, params PDataBlock?[] values) => new(typeName, []) { blockParams = [.. values] };

    public static PDataBlock Operator(string typeName, params PDataBlock?[] values) => new(typeName) { blockParams = [.. values] };
}
