using System.Reflection;
using Programming;

namespace Coding.Tests.Persistence;

/// <summary>A project's folder on a device that goes dark after some changes.</summary>
public class CutOffFolder : DispatchProxy
{
    private IProjectFolder folder = null!;
    private int changesLeft;
    private bool tearsFile;

    /// <param name="tearsFile">Whether half of the text that was being written stays in its file.</param>
    public static IProjectFolder Create(IProjectFolder folder, int changes, bool tearsFile = false)
    {
        var proxy = (CutOffFolder)Create(typeof(IProjectFolder), typeof(CutOffFolder));
        proxy.folder = folder;
        proxy.changesLeft = changes;
        proxy.tearsFile = tearsFile;
        return (IProjectFolder)proxy;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        if (method!.ReturnType != typeof(void) || changesLeft-- > 0)
            return method.Invoke(folder, args);

        if (tearsFile && changesLeft == -1 && args is [string path, string text])
            folder.SaveText(path, text[..(text.Length / 2)]);
        throw new IOException("No power");
    }
}
