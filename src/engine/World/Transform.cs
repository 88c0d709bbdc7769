namespace Toybox;

/// <summary>
/// Position, rotation and scale of a scene object, and its place in the hierarchy. Every object has a transform. The x axis points right, y
/// up and z away from the viewer. Angles are in degrees.
/// </summary>
public sealed class Transform : Component
{
    readonly List<Transform> children = [];
    Transform? parent;
    Vector3 localPosition;
    Vector3 localScale = Vector3.One;
    Quaternion localRotation = Quaternion.Identity;
    Matrix4x4 toWorld = Matrix4x4.Identity;
    Sizing sizing;
    bool isStale;

    // Scale factor that results from the sizing.
    float sizingScale = 1;

    internal override bool ReceivesUpdates => false;

    /// <summary>The parent, or null. Setting it keeps the world pose. Use <see cref="SetParent"/> to keep the local pose.</summary>
    public Transform? Parent
    {
        get => parent;
        set => SetParent(value, keepWorld: true);
    }

    /// <summary>The children in drawing order. In a user interface, the last child is on top.</summary>
    public IReadOnlyList<Transform> Children => children;

    public Transform Root => parent is null ? this : parent.Root;

    /// <summary>
    /// Change counter, which increases when <see cref="LocalToWorld"/> has changed since it was last read, including changes of an
    /// ancestor.
    /// </summary>
    public int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkStale();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkStale();
        }
    }

    /// <summary>
    /// Determines how the object scales with the <see cref="Scene.ToyScale"/> of its scene. This scale is not part of <see
    /// cref="LocalScale"/>.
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
    /// Length of a local unit in the world before any local scale is applied: the <see cref="Scene.ToyScale"/> for toys, otherwise 1.
    /// </summary>
    public float UnitScale { get; private set; } = 1;

    /// <summary>Local rotation as Euler angles in degrees, applied in the order z, x, y. When read, each angle is from 0 to 360.</summary>
    public Vector3 LocalEulerAngles
    {
        get => localRotation.ToEuler();
        set => LocalRotation = Angle.Euler(value);
    }

    public Vector3 Position
    {
        get => parent is null ? localPosition : LocalToWorld.Translation;
        set => LocalPosition = WorldToParent(value);
    }

    public Quaternion Rotation
    {
        get => parent is null ? localRotation : Quaternion.Concatenate(localRotation, parent.Rotation);
        set => LocalRotation = parent is null
            ? value : Quaternion.Normalize(Quaternion.Concatenate(value, Quaternion.Inverse(parent.Rotation)));
    }

    public Vector3 EulerAngles
    {
        get => Rotation.ToEuler();
        set => Rotation = Angle.Euler(value);
    }

    /// <summary>Scale in world space. Inexact if an ancestor is rotated and not scaled uniformly.</summary>
    public Vector3 Scale => parent is null ? localScale * sizingScale : localScale * sizingScale * parent.Scale;

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Angle.LookRotation(value);
    }

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Recalculates <see cref="LocalToWorld"/> if it is outdated.</summary>
    internal void UpdateMatrix() => _ = LocalToWorld;

    /// <summary>Matrix from local space to world space.</summary>
    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (!isStale) return toWorld;
            isStale = false;
            toWorld = Matrix4x4.CreateFromQuaternion(localRotation);
            var size = localScale * sizingScale;
            toWorld.M11 *= size.X; toWorld.M12 *= size.X; toWorld.M13 *= size.X;
            toWorld.M21 *= size.Y; toWorld.M22 *= size.Y; toWorld.M23 *= size.Y;
            toWorld.M31 *= size.Z; toWorld.M32 *= size.Z; toWorld.M33 *= size.Z;
            toWorld.Translation = localPosition;
            if (parent is not null) toWorld *= parent.LocalToWorld;
            return toWorld;
        }
    }

    /// <summary>Matrix from world space to local space, or the identity if the scale is 0.</summary>
    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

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

    /// <summary>Moves the object to the end of its siblings, so that it is drawn on top.</summary>
    public void MoveToFront() => SiblingIndex = int.MaxValue;

    List<Transform> Siblings => parent?.children ?? Object.Scene.RootList;

    /// <summary>
    /// Sets the parent, or removes it if the new parent is null. Logs a warning and does nothing if the new parent is a descendant.
    /// </summary>
    /// <param name="keepWorld">Whether to keep the world pose instead of the local pose.</param>
    public void SetParent(Transform? newParent, bool keepWorld)
    {
        if (newParent == parent) return;
        if (newParent is not null && (newParent == this || newParent.IsDescendantOf(this)))
        {
            Log.Warning($"[Transform] {Name} cannot be a child of {newParent.Name}, which is its descendant.");
            return;
        }
        var position = Position;
        var rotation = Rotation;
        var scale = Scale;
        Siblings.Remove(this);
        parent = newParent;
        if (newParent is not null) Object.SetScene(newParent.Object.Scene);
        Siblings.Add(this);
        UpdateUnit();
        if (keepWorld)
        {
            var outerScale = (newParent?.Scale ?? Vector3.One) * sizingScale;
            localScale = new(Divide(scale.X, outerScale.X), Divide(scale.Y, outerScale.Y), Divide(scale.Z, outerScale.Z));
            Position = position;
            Rotation = rotation;
        }
        MarkStale();
        Object.Get<UiRect>()?.OnParentChanged(keepWorld);
        Object.UpdateActiveState();

        static float Divide(float value, float divisor) => divisor == 0 ? value : value / divisor;
    }

    public bool IsDescendantOf(Transform other)
    {
        for (var above = parent; above is not null; above = above.parent)
            if (above == other) return true;
        return false;
    }

    /// <summary>
    /// Returns the first child with the given name, or null. The name can be a path with slashes, to find deeper descendants.
    /// </summary>
    public Transform? Find(string path)
    {
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        foreach (var child in children)
            if (child.Name == name) return slash < 0 ? child : child.Find(path[(slash + 1)..]);
        return null;
    }

    public void SetPose(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    /// <summary>Copies the world position and rotation of another object.</summary>
    public void CopyPose(Transform source) => SetPose(source.Position, source.Rotation);

    /// <summary>Sets the local position, rotation and scale together. Used by animators for each joint.</summary>
    public void SetLocalTransform(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        localPosition = position;
        localRotation = rotation;
        localScale = scale;
        MarkStale();
    }

    public Vector3 PointToWorld(Vector3 point) => Vector3.Transform(point, LocalToWorld);

    public Vector3 PointFromWorld(Vector3 point) => Vector3.Transform(point, WorldToLocal);

    /// <summary>Converts a world position to the corresponding <see cref="LocalPosition"/>.</summary>
    public Vector3 WorldToParent(Vector3 point) => parent is null ? point : Vector3.Transform(point, parent.WorldToLocal);

    /// <summary>Converts a direction from local to world space. Ignores position and scale.</summary>
    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, Rotation);

    public Vector3 DirectionFromWorld(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Rotation));

    /// <summary>Rotates the object about its local axes, in degrees.</summary>
    public void Rotate(float x = 0, float y = 0, float z = 0) =>
        LocalRotation = Quaternion.Concatenate(Angle.Euler(x, y, z), localRotation);

    /// <summary>Rotates the object about the world axes, in degrees, without moving it.</summary>
    public void RotateInWorld(float x = 0, float y = 0, float z = 0) => Rotation = Quaternion.Concatenate(Rotation, Angle.Euler(x, y, z));

    public void LookAt(Vector3 target, Vector3? up = null) => Rotation = Angle.LookRotation(target - Position, up);

    internal List<Transform> ChildList => children;

    /// <summary>
    /// Change tracking for the physics engine: whether it must be notified of the next change, or still has to process one.
    /// </summary>
    internal Watch Watched { get; set; }

    internal enum Watch : byte { Unwatched, Watched, Notified }

    /// <summary>Copies the local pose and the <see cref="Sizing"/> of another transform.</summary>
    internal void CopyLocalFrom(Transform from)
    {
        SetLocalTransform(from.localPosition, from.localRotation, from.localScale);
        Sizing = from.sizing;
    }

    /// <summary>
    /// Updates <see cref="UnitScale"/> of the object and its descendants after the sizing, the parent or the scene has changed.
    /// </summary>
    internal void UpdateUnit()
    {
        float parentUnitScale = parent?.UnitScale ?? 1;
        UnitScale = sizing switch { Sizing.Toy => Object.Scene.ToyScale, Sizing.Grid => 1, _ => parentUnitScale };
        if (sizingScale != UnitScale / parentUnitScale) MarkStale();
        sizingScale = UnitScale / parentUnitScale;
        foreach (var child in children) child.UpdateUnit();
    }

    internal void AttachNew(Transform? newParent)
    {
        parent = newParent;
        Siblings.Add(this);
        UnitScale = newParent?.UnitScale ?? 1;
        isStale = true;
    }

    internal void Detach() => Siblings.Remove(this);

    void MarkStale()
    {
        // If a transform is stale, all its descendants are already stale too, since reading ToWorld also updates all ancestors.
        if (isStale) return;
        Version++;
        isStale = true;
        if (Watched == Watch.Watched) ColliderRegistry.QueueUpdate(this);
        foreach (var child in children) child.MarkStale();
    }
}
