namespace Programming;

/// <summary>A library whose items stand for values.</summary>
public interface ITypedBigLib<out T> : IBigLib
{
    T ValueForItem(IBigLibItem item);
}
