namespace Halix;

/// <param name="Resource">Read when it is first shown: most are never needed.</param>
public sealed record ConnectionResource(EConnectionResource MessageType, Lazy<Sprite> Resource);
