/*
 * Names what public videos are sorted by; the member's name itself is sent, so renaming one
 * changes the request.
 */
namespace Kivo.Core.VideoService;

public enum OrderOption
{
    CreatedDate,
    RankingScore,
}
