/*
 * Groups items under one icon. ItemCount must equal the length of Items, because
 * IconLibrary.RandomIconName draws its index from the counts.
 */
namespace Programming;

public interface IBigLibCategory : IBigLibIconLoader
{
    int ItemCount { get; }

    IReadOnlyList<IBigLibItem> Items { get; }
}
