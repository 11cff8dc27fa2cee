/*
 * Compares two numbers through Approximately instead of ==, so that method decides how near counts
 * as equal.
 */
using Modules.Common.Extensions;

namespace Programming.AtomicBlocks;

public sealed class EqualOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => a.Approximately(b));
