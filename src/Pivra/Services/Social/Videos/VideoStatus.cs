/*
 * Tells how far a video has come; the default value is Initialized, the first member.
 */
namespace Kivo.Core.VideoService;

public enum VideoStatus
{
    Initialized,
    Finalized,
    Approved,
    Rejected,
    InModeration,
    Valid,
    Invalid,
    TranscodingInProgress,
    TranscodingCompleted,
    TranscodingFailed,
    Deleted,
}
