namespace Kivo.Core.UI;

/// <summary>What the parental gate has found.</summary>
public enum Result
{
    IsParent,
    IsChild,
    UserCancelled,
}
