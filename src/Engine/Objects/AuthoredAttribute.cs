namespace Engine.Objects;

/// <summary>
/// Marks what a scene or template sets on a component. Copying a live object takes these members over, links within
/// the copied tree pointing into the copy; everything else starts as in a new component. A member
/// whose type doesn't allow null must be set once its scene or template stands, or an error is logged.
/// </summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field, Inherited = false)]
public sealed class AuthoredAttribute : Attribute;
