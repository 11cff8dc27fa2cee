/*
 * Gives the sort direction of public videos; the member's name itself is sent, so renaming one
 * changes the request.
 */
namespace Kivo.Core.VideoService;

public enum OrderDirection
{
    Descending,
    Ascending,
}
