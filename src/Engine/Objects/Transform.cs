using System.Numerics;
using Engine.Scenes;

namespace Engine.Objects;

/// <summary>
/// An object's place: in the tree, and in space with y upwards. World values are computed when asked, so a change
/// shows at once in everything below it; unchanged ones are remembered.
/// </summary>
public class Transform : Component
{
    /// <summary>None until it has had a child.</summary>
    private Siblings? children;
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 localToWorld = Matrix4x4.Identity;
    private long checkedAt = -1;
    private bool isStale = true;
    private int version;
    private int parentVersion;

    public Transform? Parent { get; private set; }

    public Transform Root => Parent == null ? this : Parent.Root;

    public ChildList Children => new(children);

    /// <summary>Its place among its parent's children: later ones are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Object.IsCondemned || Siblings?.Move(this, value) != true)
                return;

            World.Hooks.TreeChanged();
            World.DrawingStamp++;
            Parent?.OnChildrenReordered();
        }
    }

    [Authored]
    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set => Set(ref localPosition, value);
    }

    [Authored]
    public Quaternion LocalRotation
    {
        get
        {
            Settle();
            return localRotation;
        }
        set => Set(ref localRotation, value);
    }

    /// <summary>Zero and negative values are legal.</summary>
    [Authored]
    public Vector3 LocalScale
    {
        get
        {
            Settle();
            return localScale;
        }
        set => Set(ref localScale, value);
    }

    public Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return localToWorld;
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Parent.PointToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? LocalRotation : Parent.Rotation * LocalRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>The scales of all parents and its own, multiplied.</summary>
    public Vector3 AccumulatedScale => Parent == null ? LocalScale : Parent.AccumulatedScale * LocalScale;

    /// <summary>Where it was last found among its siblings: most often it still is.</summary>
    internal int LastSiblingIndex { get; set; }

    /// <summary>Set on the roots of a scene.</summary>
    internal Scene? RootScene { get; set; }

    /// <summary>Its width and height, for those that have them.</summary>
    private protected virtual Vector2 Extent
    {
        get => Vector2.Zero;
        set { }
    }

    private Siblings? Siblings => Parent?.children ?? RootScene?.RootSiblings;

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    /// <summary>A width or height scaled to zero on the way up leaves no way back: the result is then the origin.</summary>
    public Vector3 PointToLocal(Vector3 world)
    {
        var matrix = LocalToWorld;
        if (new Vector3(matrix.M31, matrix.M32, matrix.M33) == Vector3.Zero)
            GiveDepth(ref matrix);
        return Matrix4x4.Invert(matrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;
    }

    /// <param name="parent">None makes it a root of its scene.</param>
    /// <param name="keepWorldPlacement">Whether it stays where it stands in the world, or keeps its local values.</param>
    public void SetParent(Transform? parent, bool keepWorldPlacement = true)
    {
        if (parent == Parent)
            return;
        if (parent != null && (parent == this || parent.IsBelow(this)))
            throw new InvalidOperationException($"'{Object.Name}' can't go under '{parent.Object.Name}', which is itself or lies below it.");
        if (parent != null && !parent.IsAlive())
            throw new InvalidOperationException($"'{Object.Name}' can't go under '{parent.Object.Name}', which was destroyed. Test with IsAlive() first.");

        var (position, rotation, scale, extent) = keepWorldPlacement ? (Position, Rotation, AccumulatedScale, Extent) : default;
        var scene = Object.Scene;
        var oldParent = Parent;

        Siblings?.Remove(this);
        Parent = parent;
        RootScene = parent == null ? scene ?? World.Scenes.Active : null;
        if (!Object.IsCondemned)
            (parent == null ? RootScene!.RootSiblings : parent.children ??= new Siblings()).Add(this);
        MarkStale();

        if (keepWorldPlacement)
        {
            var above = parent?.AccumulatedScale ?? Vector3.One;
            LocalScale = new Vector3(Divide(scale.X, above.X), Divide(scale.Y, above.Y), Divide(scale.Z, above.Z));
            Extent = extent;
            Rotation = rotation;
            Position = position;
        }

        if (scene != null)
            World.Hooks.TreeChanged();
        World.Hooks.ActivityChanged(Object);
        oldParent?.OnChildrenReordered();
        parent?.OnChildrenReordered();
    }

    /// <summary>Makes an object below this one that has this component.</summary>
    /// <param name="setUp">Sets the component's values before its created hook runs.</param>
    public T AddChild<T>(string name, Action<T>? setUp = null) where T : Component, new()
    {
        var child = World.CreateObject(name, this, ComponentKind.Of(typeof(T)).MakePlace());
        if (child.Transform is not T place)
            return child.AddComponent(setUp);

        setUp?.Invoke(place);
        return place;
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public bool IsBelow(Transform other)
    {
        for (var place = Parent; place != null; place = place.Parent)
        {
            if (place == other)
                return true;
        }

        return false;
    }

    /// <summary>The first below it along a path of names: "Panel/Buttons/Play".</summary>
    public Transform? Find(string path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in Children)
        {
            if (child.Object.Name != name)
                continue;
            if (slash < 0)
                return child;
            if (child.Find(path[(slash + 1)..]) is { } found)
                return found;
        }

        return null;
    }

    internal void LeaveSiblings() => Siblings?.Remove(this);

    internal void JoinScene(Scene scene)
    {
        Siblings?.Remove(this);
        RootScene = scene;
        if (!Object.IsCondemned)
            scene.RootSiblings.Add(this);
    }

    /// <summary>Steps into another transform's place in the tree and in space.</summary>
    internal virtual void TakePlaceOf(Transform old)
    {
        children = old.children;
        foreach (var child in Children)
        {
            child.Parent = this;
            child.MarkStale();
        }

        if (old.Siblings is { } siblings && old.Siblings.IndexOf(old) is >= 0 and var index)
        {
            siblings.Remove(old);
            (Parent, RootScene) = (old.Parent, old.RootScene);
            siblings.Add(this);
            siblings.Move(this, index);
        }

        (localPosition, localRotation, localScale) = (old.localPosition, old.localRotation, old.localScale);
        old.Stage = LifeStage.Gone;
        MarkStale();
    }

    /// <summary>Called after a child came, went or changed its place.</summary>
    protected virtual void OnChildrenReordered()
    {
    }

    /// <summary>To be called when anything that <see cref="ComputeLocal"/> reads has changed.</summary>
    protected void MarkStale()
    {
        isStale = true;
        World.PlacementStamp++;
        Parent?.SpreadChange();
    }

    /// <summary>Tells it and all above it that something there may now reach further than before.</summary>
    internal void SpreadChange()
    {
        for (var place = this; place != null; place = place.Parent)
            place.OnChangeBelow();
    }

    private protected virtual void OnChangeBelow()
    {
    }

    /// <summary>Its matrix within its parent; runs only after a change of its own or of its parent.</summary>
    protected virtual Matrix4x4 ComputeLocal() => LocalMatrix(localPosition);

    /// <summary>Takes over the values of whatever places it instead of its owner, before any of its own is read.</summary>
    private protected virtual void Settle()
    {
    }

    /// <summary>Brings its matrix, and whatever else its children are placed by, up to date.</summary>
    private protected void Refresh()
    {
        var stamp = World.PlacementStamp;
        if (checkedAt == stamp)
            return;

        checkedAt = stamp;
        Settle();
        Parent?.Refresh();
        var above = Parent?.version ?? 0;
        if (!isStale && above == parentVersion)
            return;

        (isStale, parentVersion) = (false, above);
        var local = ComputeLocal();
        localToWorld = Parent == null ? local : local * Parent.localToWorld;
        version++;
    }

    private protected void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        MarkStale();
    }

    protected Matrix4x4 LocalMatrix(Vector3 position)
    {
        var matrix = localRotation.IsIdentity ? Matrix4x4.CreateScale(localScale) : Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        matrix.Translation = position;
        return matrix;
    }

    /// <summary>Flat things are often scaled to zero in depth, which they don't need to have.</summary>
    private static void GiveDepth(ref Matrix4x4 matrix)
    {
        var depth = Vector3.Cross(new Vector3(matrix.M11, matrix.M12, matrix.M13), new Vector3(matrix.M21, matrix.M22, matrix.M23));
        (matrix.M31, matrix.M32, matrix.M33) = (depth.X, depth.Y, depth.Z);
    }

    private static float Divide(float value, float by) => by == 0 ? 0 : value / by;
}
