using Engine.Objects;

namespace Engine.Input.Events;

/// <summary>Stands beside a button that opens something and closes it again. A double click then only opens it.</summary>
public sealed class OpensAndCloses : Component;
