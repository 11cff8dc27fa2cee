/*
 * Carries a callback for Unrest values, null until a listener is assigned.
 */
using Programming;

namespace Halix;

public sealed class ExecutionEngineController
{
    public Action<Unrest>? onUnrestChanged;
}
