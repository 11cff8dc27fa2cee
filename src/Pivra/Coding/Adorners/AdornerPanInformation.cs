namespace Programming;

/// <summary>A place where editors can open.</summary>
public sealed record AdornerPanInformation(Transform AttachmentTransform, AdornerPosition AdornerPosition);
