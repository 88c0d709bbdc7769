namespace Toybox;

/// <summary>
/// Rectangle of an element in the user interface, positioned relative to the rectangle of its parent. It sets the position of its
/// transform, and follows if other code moves the transform. Sizes are in units of the <see cref="UiRoot"/>.
/// </summary>
public sealed class UiRect : Component
{
    Vector2 anchorMin = new(.5f);
    Vector2 anchorMax = new(.5f);
    Vector2 pivot = new(.5f);

    // Position of the pivot relative to its anchor point.
    Vector2 anchored;

    // Difference between the rectangle's size and the distance between its anchors.
    Vector2 extraSize = new(100);

    Vector2 size = new(100);

    // Parent and areas at the last update of the transform.
    UiRect? parentRect;
    UiArea parentArea;
    UiArea lastArea;
    Vector3 lastPosition;

    // Whether the root sets the size and position.
    bool isDriven;

    internal override bool ReceivesUpdates => false;

    /// <summary>Anchor of the lower left corner, as fractions of the parent's size from its lower left corner.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    /// <summary>
    /// Anchor of the upper right corner, as fractions of the parent's size from its lower left corner. If both anchors are equal, the
    /// rectangle keeps its size, otherwise it stretches with the parent.
    /// </summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>Centre of rotation and scaling, as fractions of the rectangle's size from its lower left corner.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>Position of the pivot relative to the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            ReadTransform();
            return anchored;
        }
        set
        {
            ReadTransform();
            anchored = value;
            UpdateTransform();
        }
    }

    public Vector2 Size
    {
        get => size;
        set
        {
            OwnSize = value;
            Resize(value);
        }
    }

    public float Width
    {
        get => size.X;
        set
        {
            OwnSize = OwnSize with { X = value };
            Resize(size with { X = value });
        }
    }

    public float Height
    {
        get => size.Y;
        set
        {
            OwnSize = OwnSize with { Y = value };
            Resize(size with { Y = value });
        }
    }

    /// <summary>Offset of the lower left corner from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - extraSize * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>Offset of the upper right corner from its anchor. Negative values are inside the parent.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + extraSize * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle in its local space, whose origin is the pivot.</summary>
    public UiArea Area => new(-size * pivot, size * (Vector2.One - pivot));

    /// <summary>Width that layouts give to the rectangle. Null lets the content decide.</summary>
    public float? RequestedWidth { get; set; }

    /// <summary>Height that layouts give to the rectangle. Null lets the content decide.</summary>
    public float? RequestedHeight { get; set; }

    /// <summary>
    /// Share of a row's or column's free space that the rectangle receives, relative to the other items. 0 does not stretch it.
    /// </summary>
    public float StretchWeight { get; set; }

    /// <summary>Whether the parent's layout leaves the rectangle where it is.</summary>
    public bool IgnoresLayout { get; set; }

    /// <summary>Whether the width always follows the content.</summary>
    public bool FitsWidth { get; set; }

    /// <summary>Whether the height always follows the content.</summary>
    public bool FitsHeight { get; set; }

    /// <summary>Width that the content needs, or <see cref="RequestedWidth"/> if it is set.</summary>
    public float PreferredWidth => RequestedWidth ?? Object.Get<IUiSized>()?.PreferredWidth ?? OwnSize.X;

    /// <summary>Height that the content needs at the current width, or <see cref="RequestedHeight"/> if it is set.</summary>
    public float PreferredHeight => PreferredHeightAt(size.X);

    /// <summary>Root of the user interface, or null.</summary>
    public UiRoot? Root => Object.GetAbove<UiRoot>();

    /// <summary>Size that was set by code, before layouts changed it.</summary>
    internal Vector2 OwnSize { get; private set; } = new(100);

    /// <summary>Height that the content needs at the given width, or <see cref="RequestedHeight"/> if it is set.</summary>
    public float PreferredHeightAt(float width) => RequestedHeight ?? Object.Get<IUiSized>()?.PreferredHeightAt(width) ?? OwnSize.Y;

    /// <summary>Adds a rectangle as the last child, on top of the others.</summary>
    /// <param name="at">Offset from the anchor.</param>
    /// <param name="anchor">Point of the parent to which the same point of the new rectangle is attached. (0, 1) is the upper left corner.
    /// The default is the centre.</param>
    public UiRect Add(string name, Vector2? size = null, Vector2 at = default, Vector2? anchor = null)
    {
        var anchorPoint = anchor ?? new(.5f);
        return new SceneObject(name, Transform).Add<UiRect>(rect =>
        {
            rect.anchorMin = anchorPoint;
            rect.anchorMax = anchorPoint;
            rect.pivot = anchorPoint;
            rect.anchored = at;
            rect.OwnSize = size ?? new(100);
            rect.extraSize = rect.OwnSize;
            rect.UpdateTransform();
        });
    }

    /// <summary>Stretches the rectangle over its parent, except for a border.</summary>
    public UiRect Fill(UiInsets border = default)
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        SetOffsets(new(border.Left, border.Bottom), -new Vector2(border.Right, border.Top));
        return this;
    }

    /// <summary>Writes the corners in world space to a span: lower left, upper left, upper right and lower right.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var area = Area;
        corners[0] = Transform.PointToWorld(new(area.Min, 0));
        corners[1] = Transform.PointToWorld(new(area.Min.X, area.Max.Y, 0));
        corners[2] = Transform.PointToWorld(new(area.Max, 0));
        corners[3] = Transform.PointToWorld(new(area.Max.X, area.Min.Y, 0));
    }

    /// <summary>Whether the rectangle is at a position on the screen, in pixels.</summary>
    public bool Contains(Vector2 pixel) => ToLocal(pixel) is { } point && Area.Contains(point);

    /// <summary>
    /// Converts a position on the screen, in pixels, to local space. Null if the camera does not see the plane of the rectangle there.
    /// </summary>
    public Vector2? ToLocal(Vector2 pixel) => ToLocal(pixel, Root?.Camera.OrNull());

    /// <summary>Converts a position on the screen, in pixels, to a point on the plane of the rectangle in world space, or null.</summary>
    public Vector3? ToWorld(Vector2 pixel) => ToLocal(pixel) is { } point ? Transform.PointToWorld(new(point, 0)) : null;

    /// <summary>
    /// Returns the world position that covers the pivot on the screen and is nearer to the camera by the given distance. Negative distances
    /// are farther away.
    /// </summary>
    public Vector3 PointBefore(float distance)
    {
        if (Root?.Camera.OrNull() is not { } camera) return Transform.Position;
        return camera.FromViewport(camera.ToViewport(Transform.Position) - new Vector3(0, 0, distance));
    }

    /// <summary>Lays out the rectangle and its descendants immediately, instead of at the end of the frame.</summary>
    public void Rebuild() => Ui.Arrange(this);

    /// <summary>
    /// Converts a position on the screen, in pixels, to local space. Null if the camera does not see the plane of the rectangle there.
    /// </summary>
    /// <param name="camera">Camera of the user interface. Null if it lies over the screen.</param>
    public Vector2? ToLocal(Vector2 pixel, Camera? camera)
    {
        var toLocal = Transform.FromWorld;
        if (camera is null)
        {
            var point = Vector3.Transform(new(pixel, 0), toLocal);
            return new(point.X, point.Y);
        }
        var ray = camera.RayThrough(pixel);
        Vector3 origin = Vector3.Transform(ray.Origin, toLocal);
        Vector3 direction = Vector3.TransformNormal(ray.Direction, toLocal);
        bool isParallel = MathF.Abs(direction.Z) < 1e-9f;
        if (isParallel || origin.Z / direction.Z > 0) return null;
        var hit = origin - direction * (origin.Z / direction.Z);
        return new(hit.X, hit.Y);
    }

    /// <summary>Sets the size of the root's rectangle. The root itself sets the position.</summary>
    internal void Drive(Vector2 rootSize)
    {
        isDriven = true;
        if (rootSize == size) return;
        OwnSize = rootSize;
        size = rootSize;
        PlaceChildren();
    }

    /// <summary>Moves the rectangle to an area of its parent. Called by layouts. The anchors remain unchanged.</summary>
    internal void PlaceInSlot(UiArea slot)
    {
        ReadTransform();
        var area = GetParentArea().Area;
        extraSize = slot.Size - area.Size * (anchorMax - anchorMin);
        anchored = slot.PointAt(pivot) - AnchorPoint(area);
        UpdateTransform();
    }

    /// <summary>Changes the size without changing <see cref="OwnSize"/>.</summary>
    internal void Resize(Vector2 newSize)
    {
        if (newSize == size) return;
        ReadTransform();
        extraSize += newSize - size;
        UpdateTransform();
    }

    /// <summary>Called when the object has been moved to another parent.</summary>
    /// <param name="keepWorld">Keeps the world position instead of the position relative to the anchors.</param>
    internal void OnParentChanged(bool keepWorld)
    {
        if (isDriven) return;
        if (keepWorld)
        {
            var (parent, area) = GetParentArea();
            var local = Transform.LocalPosition;
            anchored = new Vector2(local.X, local.Y) - AnchorPoint(area);
            parentRect = parent;
            lastPosition = local;
        }
        UpdateTransform();
    }

    /// <summary>Updates the transform if the parent or its area has changed, for example after the object was copied.</summary>
    internal void Refresh()
    {
        if (isDriven) return;
        var (parent, area) = GetParentArea();
        if (parent != parentRect || area != parentArea) UpdateTransform();
    }

    protected override void OnCreated() => UpdateTransform();

    (UiRect? Parent, UiArea Area) GetParentArea() =>
        Transform.Parent?.Object.Get<UiRect>() is { } parent ? (parent, parent.Area) : (null, default);

    // Point of the parent's area from which the pivot's position is measured.
    Vector2 AnchorPoint(UiArea area) => area.PointAt(anchorMin + (anchorMax - anchorMin) * pivot);

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        ReadTransform();
        field = value;
        UpdateTransform();
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        ReadTransform();
        extraSize = max - min;
        anchored = min + extraSize * pivot;
        UpdateTransform();
        OwnSize = size;
    }

    // Takes over the position if tweens or other code have moved the transform.
    void ReadTransform()
    {
        var local = Transform.LocalPosition;
        if (isDriven || local == lastPosition) return;
        var (parent, area) = GetParentArea();
        anchored = new Vector2(local.X, local.Y) - AnchorPoint(parent == parentRect ? parentArea : area);
        lastPosition = local;
    }

    void UpdateTransform()
    {
        if (isDriven) return;
        ReadTransform();
        (parentRect, parentArea) = GetParentArea();
        size = extraSize + parentArea.Size * (anchorMax - anchorMin);
        lastPosition = new(AnchorPoint(parentArea) + anchored, lastPosition.Z);
        if (Transform.LocalPosition != lastPosition) Transform.LocalPosition = lastPosition;
        if (Area != lastArea) PlaceChildren();
    }

    void PlaceChildren()
    {
        lastArea = Area;
        foreach (var child in Transform.ChildList) child.Object.Get<UiRect>()?.UpdateTransform();
    }
}
