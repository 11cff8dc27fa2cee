/*
 * Shuffles a list through a span over its own storage, without a copy.
 */
using System.Runtime.InteropServices;
using Pivra;

namespace Kivo.Core;

public static class ListExtensions
{
    /// <summary>In place.</summary>
    public static void Shuffle<T>(this List<T> list) => App.World.Random.Shuffle(CollectionsMarshal.AsSpan(list));
}
