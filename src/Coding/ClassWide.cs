using System.Diagnostics.CodeAnalysis;

namespace Pivra;

/// <summary>
/// A value that a class has once for the whole app, such as its one instance. Use it in place of a static field that
/// changes, so that the next app in the process doesn't inherit it.
/// </summary>
public sealed class ClassWide<T>
{
    private readonly Func<T>? makeFirst;
    private T? value;
    private bool isSet;

    /// <param name="makeFirst">Makes the value when it is first read; without it the value starts as null or zero.</param>
    public ClassWide(Func<T>? makeFirst = null)
    {
        this.makeFirst = makeFirst;
        App.Ended += () =>
        {
            value = default;
            isSet = false;
        };
    }

    /// <summary>Counts as never null, since most callers run only while it is set; the others test it.</summary>
    [AllowNull]
    public T Value
    {
        get
        {
            if (!isSet && makeFirst is not null)
                Value = makeFirst();
            return value!;
        }

        set
        {
            this.value = value;
            isSet = true;
        }
    }
}
