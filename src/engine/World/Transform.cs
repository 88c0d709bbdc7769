namespace Toybox;

/// <summary>
/// Where a scene object is, how it is turned and how large it is, and what hangs on it. Every object has one. x is right, y up and z away
/// from the viewer; angles are degrees.
/// </summary>
public sealed class Transform : Component
{
    readonly List<Transform> children = [];
    Transform? parent;
    Vector3 localPosition, localScale = Vector3.One;
    Quaternion localRotation = Quaternion.Identity;
    Matrix4x4 toWorld = Matrix4x4.Identity;
    Sizing sizing;
    bool isStale;

    // What its sizing adds to its own scale.
    float fit = 1;

    internal override bool Ticks => false;

    /// <summary>What it hangs on. Setting it keeps the place in the world; see <see cref="SetParent"/> for the other way.</summary>
    public Transform? Parent
    {
        get => parent;
        set => SetParent(value, keepWorld: true);
    }

    /// <summary>In drawing order: in a user interface the last one is on top.</summary>
    public IReadOnlyList<Transform> Children => children;

    public Transform Root => parent is null ? this : parent.Root;

    /// <summary>Grows when the place that was last read from <see cref="ToWorld"/> holds no longer, whoever changed it.</summary>
    public int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            Touch();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            Touch();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            Touch();
        }
    }

    /// <summary>Designs get theirs when they are added. It leaves <see cref="LocalScale"/> alone: 1 is always the usual size.</summary>
    public Sizing Sizing
    {
        get => sizing;
        set
        {
            sizing = value;
            Refit();
        }
    }

    /// <summary>How long one of its units is in the world, apart from all scales: the scene's toy size on a toy, else 1.</summary>
    public float Unit { get; private set; } = 1;

    /// <summary>Applied z, x, y; read back within 0..360.</summary>
    public Vector3 LocalAngles
    {
        get => localRotation.ToEuler();
        set => LocalRotation = Angle.Euler(value);
    }

    public Vector3 Position
    {
        get => parent is null ? localPosition : ToWorld.Translation;
        set => LocalPosition = LocalOf(value);
    }

    public Quaternion Rotation
    {
        get => parent is null ? localRotation : Quaternion.Concatenate(localRotation, parent.Rotation);
        set => LocalRotation = parent is null
            ? value : Quaternion.Normalize(Quaternion.Concatenate(value, Quaternion.Inverse(parent.Rotation)));
    }

    public Vector3 Angles
    {
        get => Rotation.ToEuler();
        set => Rotation = Angle.Euler(value);
    }

    /// <summary>The size in the world. It is exact as long as no parent is both turned and stretched.</summary>
    public Vector3 Scale => parent is null ? localScale * fit : localScale * fit * parent.Scale;

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Angle.LookRotation(value);
    }

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Matrix4x4 ToWorld
    {
        get
        {
            if (!isStale) return toWorld;
            isStale = false;
            toWorld = Matrix4x4.CreateFromQuaternion(localRotation);
            var size = localScale * fit;
            toWorld.M11 *= size.X; toWorld.M12 *= size.X; toWorld.M13 *= size.X;
            toWorld.M21 *= size.Y; toWorld.M22 *= size.Y; toWorld.M23 *= size.Y;
            toWorld.M31 *= size.Z; toWorld.M32 *= size.Z; toWorld.M33 *= size.Z;
            toWorld.Translation = localPosition;
            if (parent is not null) toWorld *= parent.ToWorld;
            return toWorld;
        }
    }

    /// <summary>Zero scale has no way back: then it answers with the identity.</summary>
    public Matrix4x4 FromWorld => Matrix4x4.Invert(ToWorld, out var inverse) ? inverse : Matrix4x4.Identity;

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

    /// <summary>Draws it on top of its siblings.</summary>
    public void MoveToFront() => SiblingIndex = int.MaxValue;

    List<Transform> Siblings => parent?.children ?? Object.Scene.RootList;

    /// <param name="keepWorld">True keeps the place in the world, false the values relative to the parent.</param>
    public void SetParent(Transform? on, bool keepWorld)
    {
        if (on == parent) return;
        if (on is not null && (on == this || on.IsDescendantOf(this)))
        {
            Log.Warning($"[Transform] {Name} cannot hang on {on.Name}, which hangs on it.");
            return;
        }
        var (position, rotation, scale) = (Position, Rotation, Scale);
        Siblings.Remove(this);
        parent = on;
        if (on is not null) Object.Move(on.Object.Scene);
        Siblings.Add(this);
        Refit();
        if (keepWorld)
        {
            var around = (on?.Scale ?? Vector3.One) * fit;
            localScale = new(Share(scale.X, around.X), Share(scale.Y, around.Y), Share(scale.Z, around.Z));
            Position = position;
            Rotation = rotation;
        }
        Touch();
        Object.Get<UiRect>()?.Rehang(keepWorld);
        Object.Refresh();

        static float Share(float whole, float by) => by == 0 ? whole : whole / by;
    }

    public bool IsDescendantOf(Transform other)
    {
        for (var above = parent; above is not null; above = above.parent)
            if (above == other) return true;
        return false;
    }

    /// <summary>The first child of that name, or one further down by a path with slashes.</summary>
    public Transform? Find(string path)
    {
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        foreach (var child in children)
            if (child.Name == name) return slash < 0 ? child : child.Find(path[(slash + 1)..]);
        return null;
    }

    public void SetPose(Vector3 position, Quaternion rotation) => (Position, Rotation) = (position, rotation);

    /// <summary>Sets all three at once, as animators do for every joint.</summary>
    public void SetLocal(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        (localPosition, localRotation, localScale) = (position, rotation, scale);
        Touch();
    }

    public Vector3 PointToWorld(Vector3 point) => Vector3.Transform(point, ToWorld);

    public Vector3 PointFromWorld(Vector3 point) => Vector3.Transform(point, FromWorld);

    /// <summary>What its <see cref="LocalPosition"/> is when it stands at a point of the world.</summary>
    public Vector3 LocalOf(Vector3 point) => parent is null ? point : Vector3.Transform(point, parent.FromWorld);

    /// <summary>Turned, but neither moved nor stretched.</summary>
    public Vector3 DirectionToWorld(Vector3 way) => Vector3.Transform(way, Rotation);

    public Vector3 DirectionFromWorld(Vector3 way) => Vector3.Transform(way, Quaternion.Inverse(Rotation));

    /// <summary>Turns about its own axes.</summary>
    public void Rotate(float x = 0, float y = 0, float z = 0) => LocalRotation = Quaternion.Concatenate(Angle.Euler(x, y, z), localRotation);

    /// <summary>Turns about axes of the world, on the spot.</summary>
    public void RotateInWorld(float x = 0, float y = 0, float z = 0) => Rotation = Quaternion.Concatenate(Rotation, Angle.Euler(x, y, z));

    public void LookAt(Vector3 target, Vector3? up = null) => Rotation = Angle.LookRotation(target - Position, up);

    internal List<Transform> ChildList => children;

    /// <summary>Whether physics wants to hear of the next change, or has heard of one that it has not looked at yet.</summary>
    internal Watch Watched { get; set; }

    internal enum Watch : byte { No, Yes, Told }

    /// <summary>A copy hangs on nothing yet and has no children.</summary>
    internal void TakeLocal(Transform from)
    {
        SetLocal(from.localPosition, from.localRotation, from.localScale);
        Sizing = from.sizing;
    }

    /// <summary>Its sizing, its parent or its scene has changed.</summary>
    internal void Refit()
    {
        float above = parent?.Unit ?? 1;
        Unit = sizing switch { Sizing.Toy => Object.Scene.ToySize, Sizing.Grid => 1, _ => above };
        if (fit != Unit / above) Touch();
        fit = Unit / above;
        foreach (var child in children) child.Refit();
    }

    internal void HangNew(Transform? on)
    {
        parent = on;
        Siblings.Add(this);
        Unit = on?.Unit ?? 1;
        isStale = true;
    }

    internal void Unhook() => Siblings.Remove(this);

    void Touch()
    {
        // Whoever reads a place reads those above it, so below a stale one all are stale.
        if (isStale) return;
        Version++;
        isStale = true;
        if (Watched == Watch.Yes) Physics.MovedBy(this);
        foreach (var child in children) child.Touch();
    }
}
