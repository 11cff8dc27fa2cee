namespace Halix;

/// <summary>The newest first.</summary>
public sealed class ZIBProjectDateTimeComparer : IComparer<SorelProjectFolder>
{
    public int Compare(SorelProjectFolder? x, SorelProjectFolder? y) => Nullable.Compare(y?.LastModificationTime, x?.LastModificationTime);
}
