/*
 * Tells the state that StateManager names with it what to do.
 */
namespace Halix;

public enum FlowAction
{
    Setup = 0,
    Run = 1,
    Abort = 2,
}
