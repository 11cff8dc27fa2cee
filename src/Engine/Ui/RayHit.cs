using Engine.Objects;

namespace Engine.Ui;

/// <summary>What a ray through the world met first.</summary>
public readonly record struct RayHit(EngineObject Object, float Distance);
