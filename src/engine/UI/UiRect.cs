namespace Toybox;

/// <summary>
/// Rectangle of a UI element, positioned relative to the rectangle of its parent. It controls the position of its transform, and adopts
/// changes that other code makes to the transform. Sizes are in units of the <see cref="UiRoot"/>.
/// </summary>
public sealed class UiRect : Component
{
    Vector2 anchorMin = new(.5f);
    Vector2 anchorMax = new(.5f);
    Vector2 pivot = new(.5f);

    // Position of the pivot relative to its anchor point.
    Vector2 anchoredPosition;

    // Difference between the size of the rectangle and the distance between its anchors.
    Vector2 sizeBeyondAnchors = new(100);

    Vector2 size = new(100);

    // Parent and areas at the last update of the transform.
    UiRect? parentRect;
    UiArea parentArea;
    UiArea lastArea;
    Vector3 placedPosition;

    // Whether the root controls the size and position.
    bool isControlledByRoot;

    internal override bool ReceivesUpdates => false;

    /// <summary>Anchor of the lower left corner, as fractions of the parent's size. (0, 0) is the parent's lower left corner.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => ChangeAndUpdate(ref anchorMin, value);
    }

    /// <summary>
    /// Anchor of the upper right corner, as fractions of the parent's size. If both anchors are equal, the rectangle has a fixed size.
    /// Otherwise, it stretches with the parent.
    /// </summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => ChangeAndUpdate(ref anchorMax, value);
    }

    /// <summary>Centre of rotation and scaling, as fractions of the rectangle's size. (0, 0) is the lower left corner.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => ChangeAndUpdate(ref pivot, value);
    }

    /// <summary>Position of the pivot relative to the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            AdoptExternalMove();
            return anchoredPosition;
        }
        set
        {
            AdoptExternalMove();
            anchoredPosition = value;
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
        get => AnchoredPosition - sizeBeyondAnchors * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>Offset of the upper right corner from its anchor. Negative values are inside the parent.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeBeyondAnchors * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Area of the rectangle in local space, whose origin is the pivot.</summary>
    public UiArea Area => new(-size * pivot, size * (Vector2.One - pivot));

    /// <summary>Preferred width in layouts, in canvas units. Null for the width of the content.</summary>
    public float? RequestedWidth { get; set; }

    /// <summary>Preferred height in layouts, in canvas units. Null for the height of the content.</summary>
    public float? RequestedHeight { get; set; }

    /// <summary>Relative share of the free space in a row or column that the rectangle receives. With 0, it is not stretched.</summary>
    public float StretchWeight { get; set; }

    /// <summary>Whether the rectangle is excluded from the parent's layout.</summary>
    public bool IgnoresLayout { get; set; }

    /// <summary>Whether the width is automatically adjusted to the content.</summary>
    public bool FitsWidth { get; set; }

    /// <summary>Whether the height is automatically adjusted to the content.</summary>
    public bool FitsHeight { get; set; }

    /// <summary>Preferred width for layouts: <see cref="RequestedWidth"/> if it is set, otherwise the width of the content.</summary>
    public float PreferredWidth => RequestedWidth ?? Object.Get<IUiSized>()?.PreferredWidth ?? OwnSize.X;

    /// <summary>
    /// Preferred height for layouts at the current width: <see cref="RequestedHeight"/> if it is set, otherwise the height of the content.
    /// </summary>
    public float PreferredHeight => PreferredHeightAt(size.X);

    /// <summary>Root of the user interface, or null if there is none.</summary>
    public UiRoot? Root => Object.GetInParents<UiRoot>();

    /// <summary>Size that was set by code, without changes by layouts.</summary>
    internal Vector2 OwnSize { get; private set; } = new(100);

    /// <summary>
    /// Preferred height for layouts at a given width: <see cref="RequestedHeight"/> if it is set, otherwise the height of the content.
    /// </summary>
    public float PreferredHeightAt(float width) => RequestedHeight ?? Object.Get<IUiSized>()?.PreferredHeightAt(width) ?? OwnSize.Y;

    /// <summary>Adds a child rectangle on top of the existing children.</summary>
    /// <param name="position">Offset from the anchor.</param>
    /// <param name="anchor">Point of the parent to which the same point of the new rectangle is attached. (0, 1) is the upper left corner.
    /// The default is the centre.</param>
    public UiRect AddChild(string name, Vector2? size = null, Vector2 position = default, Vector2? anchor = null)
    {
        var anchorPoint = anchor ?? new(.5f);
        return new SceneObject(name, Transform).Add<UiRect>(rect =>
        {
            rect.anchorMin = anchorPoint;
            rect.anchorMax = anchorPoint;
            rect.pivot = anchorPoint;
            rect.anchoredPosition = position;
            rect.OwnSize = size ?? new(100);
            rect.sizeBeyondAnchors = rect.OwnSize;
            rect.UpdateTransform();
        });
    }

    /// <summary>Stretches the rectangle to fill its parent, with optional margins.</summary>
    public UiRect FillParent(UiInsets border = default)
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        SetOffsets(new(border.Left, border.Bottom), -new Vector2(border.Right, border.Top));
        return this;
    }

    /// <summary>Returns the corners in world space: lower left, upper left, upper right and lower right.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var area = Area;
        corners[0] = Transform.PointToWorld(new(area.Min, 0));
        corners[1] = Transform.PointToWorld(new(area.Min.X, area.Max.Y, 0));
        corners[2] = Transform.PointToWorld(new(area.Max, 0));
        corners[3] = Transform.PointToWorld(new(area.Max.X, area.Min.Y, 0));
    }

    /// <summary>Whether the rectangle contains a screen position, in pixels.</summary>
    public bool Contains(Vector2 pixel) => PixelToLocal(pixel) is { } point && Area.Contains(point);

    /// <summary>
    /// Converts a screen position in pixels to local space. Returns null if the position is not on the plane of the rectangle.
    /// </summary>
    public Vector2? PixelToLocal(Vector2 pixel) => PixelToLocal(pixel, Root?.Camera.AliveOrNull());

    /// <summary>Converts a screen position in pixels to a world position on the plane of the rectangle, or returns null.</summary>
    public Vector3? PixelToWorld(Vector2 pixel) => PixelToLocal(pixel) is { } point ? Transform.PointToWorld(new(point, 0)) : null;

    /// <summary>
    /// Returns a world position that appears at the pivot on the screen, but is closer to the camera by a distance. Negative distances are
    /// farther away.
    /// </summary>
    public Vector3 GetPointInFront(float distance)
    {
        if (Root?.Camera.AliveOrNull() is not { } camera) return Transform.Position;
        return camera.FromViewport(camera.ToViewport(Transform.Position) - new Vector3(0, 0, distance));
    }

    /// <summary>Immediately lays out the rectangle and its descendants, instead of at the end of the frame.</summary>
    public void UpdateLayout() => Ui.Arrange(this);

    /// <summary>
    /// Converts a screen position in pixels to local space. Returns null if the position is not on the plane of the rectangle.
    /// </summary>
    /// <param name="camera">Camera of the user interface. Null if the user interface is an overlay on the screen.</param>
    public Vector2? PixelToLocal(Vector2 pixel, Camera? camera)
    {
        var toLocal = Transform.WorldToLocal;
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

    /// <summary>Sets the size of the root's rectangle. The root controls its position.</summary>
    internal void SetRootSize(Vector2 rootSize)
    {
        isControlledByRoot = true;
        if (rootSize == size) return;
        OwnSize = rootSize;
        size = rootSize;
        PlaceChildren();
    }

    /// <summary>Moves the rectangle to an area of its parent without changing the anchors. Called by layouts.</summary>
    internal void PlaceInSlot(UiArea slot)
    {
        AdoptExternalMove();
        var area = GetParentArea().Area;
        sizeBeyondAnchors = slot.Size - area.Size * (anchorMax - anchorMin);
        anchoredPosition = slot.PointAt(pivot) - GetAnchorPoint(area);
        UpdateTransform();
    }

    /// <summary>Changes the size without changing <see cref="OwnSize"/>.</summary>
    internal void Resize(Vector2 newSize)
    {
        if (newSize == size) return;
        AdoptExternalMove();
        sizeBeyondAnchors += newSize - size;
        UpdateTransform();
    }

    /// <summary>Updates the rectangle after its parent has changed.</summary>
    /// <param name="keepWorld">Whether to keep the world position instead of the position relative to the anchors.</param>
    internal void OnParentChanged(bool keepWorld)
    {
        if (isControlledByRoot) return;
        if (keepWorld)
        {
            var (parent, area) = GetParentArea();
            var local = Transform.LocalPosition;
            anchoredPosition = new Vector2(local.X, local.Y) - GetAnchorPoint(area);
            parentRect = parent;
            placedPosition = local;
        }
        UpdateTransform();
    }

    /// <summary>Updates the transform if the parent or its area has changed, for example after the object was copied.</summary>
    internal void Refresh()
    {
        if (isControlledByRoot) return;
        var (parent, area) = GetParentArea();
        if (parent != parentRect || area != parentArea) UpdateTransform();
    }

    protected override void OnCreated() => UpdateTransform();

    (UiRect? Parent, UiArea Area) GetParentArea() =>
        Transform.Parent?.Object.Get<UiRect>() is { } parent ? (parent, parent.Area) : (null, default);

    // Returns the anchor point within the parent's area, from which the pivot's position is measured.
    Vector2 GetAnchorPoint(UiArea area) => area.PointAt(anchorMin + (anchorMax - anchorMin) * pivot);

    void ChangeAndUpdate(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        AdoptExternalMove();
        field = value;
        UpdateTransform();
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        AdoptExternalMove();
        sizeBeyondAnchors = max - min;
        anchoredPosition = min + sizeBeyondAnchors * pivot;
        UpdateTransform();
        OwnSize = size;
    }

    // Adopts the new position if tweens or other code have moved the transform.
    void AdoptExternalMove()
    {
        var local = Transform.LocalPosition;
        if (isControlledByRoot || local == placedPosition) return;
        var (parent, area) = GetParentArea();
        var areaWhenPlaced = parent == parentRect ? parentArea : area;
        anchoredPosition = new Vector2(local.X, local.Y) - GetAnchorPoint(areaWhenPlaced);
        placedPosition = local;
    }

    void UpdateTransform()
    {
        if (isControlledByRoot) return;
        AdoptExternalMove();
        (parentRect, parentArea) = GetParentArea();
        size = sizeBeyondAnchors + parentArea.Size * (anchorMax - anchorMin);
        placedPosition = new(GetAnchorPoint(parentArea) + anchoredPosition, placedPosition.Z);
        if (Transform.LocalPosition != placedPosition) Transform.LocalPosition = placedPosition;
        if (Area != lastArea) PlaceChildren();
    }

    void PlaceChildren()
    {
        lastArea = Area;
        foreach (var child in Transform.ChildList) child.Object.Get<UiRect>()?.UpdateTransform();
    }
}
