namespace Toybox;

/// <summary>
/// Position, rotation and scale of a scene object, and its place in the hierarchy. Every object has a transform. The x axis points right, y
/// up and z away from the viewer. Angles are in degrees.
/// </summary>
public sealed class Transform : Component
{
    readonly List<Transform> children = [];
    Transform? parent;
    LocalTransform local = LocalTransform.Identity;
    Matrix4x4 toWorld = Matrix4x4.Identity;
    Sizing sizing;
    UnitSize unitSize = new(InWorld: 1, InParent: 1);
    bool isStale;

    internal override bool ReceivesUpdates => false;

    /// <summary>The parent, or null. Setting it keeps the world pose. To keep the local pose, use <see cref="SetParent"/>.</summary>
    public Transform? Parent
    {
        get => parent;
        set => SetParent(value, keepWorld: true);
    }

    /// <summary>The children in drawing order. In a user interface, the last child is on top.</summary>
    public IReadOnlyList<Transform> Children => children;

    public Transform Root => parent is null ? this : parent.Root;

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
        }
    }

    /// <summary>
    /// Change counter for <see cref="LocalToWorld"/>, incremented when this transform or an ancestor changes. Several changes between two
    /// reads of the matrix count as one.
    /// </summary>
    public int Version { get; private set; }

    /// <summary>Position, rotation and scale relative to the parent.</summary>
    public LocalTransform Local
    {
        get => local;
        set
        {
            local = value;
            MarkStale();
        }
    }

    public Vector3 LocalPosition
    {
        get => local.Position;
        set => Local = local with { Position = value };
    }

    public Quaternion LocalRotation
    {
        get => local.Rotation;
        set => Local = local with { Rotation = value };
    }

    public Vector3 LocalScale
    {
        get => local.Scale;
        set => Local = local with { Scale = value };
    }

    /// <summary>Local rotation as Euler angles in degrees, applied in the order z, x, y. When read, each angle is from 0 to 360.</summary>
    public Vector3 LocalEulerAngles
    {
        get => LocalRotation.ToEuler();
        set => LocalRotation = Angle.Euler(value);
    }

    public Vector3 Position
    {
        get => parent is null ? local.Position : LocalToWorld.Translation;
        set => LocalPosition = this.WorldToParent(value);
    }

    public Quaternion Rotation
    {
        get => parent is null ? local.Rotation : Quaternion.Concatenate(local.Rotation, parent.Rotation);
        set => LocalRotation = parent is null
            ? value : Quaternion.Normalize(Quaternion.Concatenate(value, Quaternion.Inverse(parent.Rotation)));
    }

    public Vector3 EulerAngles
    {
        get => Rotation.ToEuler();
        set => Rotation = Angle.Euler(value);
    }

    /// <summary>Scale in world space. Only approximate if the hierarchy combines rotation with non-uniform scale.</summary>
    public Vector3 Scale => parent is null ? local.Scale * unitSize.InParent : local.Scale * unitSize.InParent * parent.Scale;

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Angle.LookRotation(value);
    }

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Matrix from local space to world space.</summary>
    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (!isStale) return toWorld;
            isStale = false;
            toWorld = (local with { Scale = local.Scale * unitSize.InParent }).ToMatrix();
            if (parent is not null) toWorld *= parent.LocalToWorld;
            return toWorld;
        }
    }

    /// <summary>Matrix from world space to local space, or the identity matrix if the scale is 0.</summary>
    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

    /// <summary>
    /// How the object scales with the <see cref="Scene.ToyScale"/> of its scene. The toy scale is not part of <see cref="LocalScale"/>.
    /// </summary>
    public Sizing Sizing
    {
        get => sizing;
        set
        {
            sizing = value;
            UpdateUnit();
        }
    }

    /// <summary>
    /// Length of a local unit in world space, before any local scale is applied: the <see cref="Scene.ToyScale"/> for toys, otherwise 1.
    /// </summary>
    public float UnitScale => unitSize.InWorld;

    internal List<Transform> ChildList => children;

    /// <summary>Change tracking state for the physics engine: whether this transform is tracked, and whether a change is pending.</summary>
    internal Watch Watched { get; set; }

    internal enum Watch : byte { Unwatched, Watched, Notified }

    List<Transform> Siblings => parent?.children ?? Object.Scene.RootList;

    /// <summary>
    /// Sets the parent, or removes it if the new parent is null. Logs a warning and does nothing if the new parent is the object itself or
    /// a descendant.
    /// </summary>
    /// <param name="keepWorld">Whether to keep the world pose instead of the local pose.</param>
    public void SetParent(Transform? newParent, bool keepWorld)
    {
        if (newParent == parent) return;
        bool isCycle = newParent is not null && (newParent == this || newParent.IsDescendantOf(this));
        if (isCycle)
        {
            Log.Warning($"[Transform] {Name} cannot be a child of {newParent!.Name}, which is its descendant.");
            return;
        }
        var worldPose = new LocalTransform(Position, Rotation, Scale);
        MoveInHierarchy(newParent);
        UpdateUnit();
        if (keepWorld) MoveInWorld(worldPose);
        MarkStale();
        Object.Get<UiRect>()?.OnParentChanged(keepWorld);
        Object.UpdateActiveState();
    }

    /// <summary>Makes the object the last of its siblings, so that it is drawn on top.</summary>
    public void MoveToFront() => SiblingIndex = int.MaxValue;

    /// <summary>Sets the local position, rotation and scale together.</summary>
    public void SetLocalTransform(Vector3 position, Quaternion rotation, Vector3 scale) => Local = new(position, rotation, scale);

    /// <summary>Recalculates <see cref="LocalToWorld"/> if it is outdated.</summary>
    internal void UpdateMatrix() => _ = LocalToWorld;

    /// <summary>Copies the local position, rotation, scale and <see cref="Sizing"/> of another transform.</summary>
    internal void CopyLocalFrom(Transform from)
    {
        Local = from.local;
        Sizing = from.sizing;
    }

    /// <summary>
    /// Updates the <see cref="UnitScale"/> of the object and its descendants. Must be called after the sizing, parent or scene has changed.
    /// </summary>
    internal void UpdateUnit()
    {
        var newSize = UnitSize.For(sizing, parent, Object.Scene);
        if (newSize.InParent != unitSize.InParent) MarkStale();
        unitSize = newSize;
        foreach (var child in children) child.UpdateUnit();
    }

    internal void AttachNew(Transform? newParent)
    {
        parent = newParent;
        Siblings.Add(this);
        unitSize = unitSize with { InWorld = newParent?.UnitScale ?? 1 };
        isStale = true;
    }

    internal void Detach() => Siblings.Remove(this);

    // Makes the object the last child of another one, or of its scene if the new parent is null.
    void MoveInHierarchy(Transform? newParent)
    {
        Siblings.Remove(this);
        parent = newParent;
        if (newParent is not null) Object.SetScene(newParent.Object.Scene);
        Siblings.Add(this);
    }

    // Sets the position, rotation and scale in world space.
    void MoveInWorld(LocalTransform pose)
    {
        var outerScale = (parent?.Scale ?? Vector3.One) * unitSize.InParent;
        LocalScale = new(Divide(pose.Scale.X, outerScale.X), Divide(pose.Scale.Y, outerScale.Y), Divide(pose.Scale.Z, outerScale.Z));
        Position = pose.Position;
        Rotation = pose.Rotation;

        static float Divide(float value, float divisor) => divisor == 0 ? value : value / divisor;
    }

    void MarkStale()
    {
        // If the transform is already stale, so are all its descendants, because reading LocalToWorld also updates all ancestors.
        if (isStale) return;
        Version++;
        isStale = true;
        if (Watched == Watch.Watched) ColliderRegistry.QueueUpdate(this);
        foreach (var child in children) child.MarkStale();
    }
}
