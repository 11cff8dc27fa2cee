/*
 * Wraps a project folder in a runtime proxy that lets a set number of changes through and throws
 * at the next. Create has to be used, as it fills in the folder and the count.
 */
using System.Reflection;
using Programming;

namespace Pivra.Tests.Coding.Persistence;

/// <summary>A project's folder on a device that goes dark after some changes.</summary>
public class CutOffFolder : DispatchProxy
{
    private IProjectFolder folder = null!;
    private int changesLeft;

    public static IProjectFolder Create(IProjectFolder folder, int changes)
    {
        var proxy = Create<IProjectFolder, CutOffFolder>();
        (((CutOffFolder)(object)proxy).folder, ((CutOffFolder)(object)proxy).changesLeft) = (folder, changes);
        return proxy;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        // A void method counts as a change. With 2 allowed, the count reads 2, 1, then 0, so the
        // third throws before it reaches the folder.
        if (method!.ReturnType == typeof(void) && changesLeft-- == 0)
            throw new IOException("No power");
        return method.Invoke(folder, args);
    }
}
