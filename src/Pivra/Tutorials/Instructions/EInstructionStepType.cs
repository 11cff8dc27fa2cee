/*
 * Names three kinds of instruction step, with fixed numbers from 0.
 */
namespace Halix;

public enum EInstructionStepType
{
    TwoDimensional = 0,
    ThreeDimensional = 1,
    Folder = 2,
}
