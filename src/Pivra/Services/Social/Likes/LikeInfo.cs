using Newtonsoft.Json;

namespace Kivo.Like;

/// <param name="TypeOfAction">"Like" or "Unlike".</param>
public sealed record LikeInfo(
    string? LikeId,
    [property: JsonRequired] DateTime Created,
    string? ContextReference,
    string? ClientObjectId,
    string? TargetObjectType,
    [property: JsonRequired] uint LikesCount,
    string? UserId,
    string? TypeOfAction,
    string? FilterKey);
