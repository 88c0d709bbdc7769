namespace Toybox;

/// <summary>
/// The place of something in the user interface: a rectangle tied to points of the one above it. It moves the transform of its object;
/// whoever moves that instead is followed. Sizes are in the units of the <see cref="UiRoot"/>.
/// </summary>
public sealed class UiRect : Component
{
    Vector2 anchorMin = new(.5f);
    Vector2 anchorMax = new(.5f);
    Vector2 pivot = new(.5f);
    Vector2 anchored;
    Vector2 extraSize = new(100);
    Vector2 size = new(100);
    UiRect? parentRect;
    UiArea parentArea;
    UiArea lastArea;
    Vector3 lastPosition;
    bool isDriven;

    internal override bool ReceivesUpdates => false;

    /// <summary>The point of the rectangle above that its lower left corner is tied to: 0..1 from that one's lower left.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    /// <summary>The same for its upper right corner. Where both are equal it keeps its size, else it stretches.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>The point about which it turns and grows, and that its position tells: 0..1 from its lower left corner.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>Where the pivot lies, seen from the anchors.</summary>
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

    /// <summary>From the lower anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - extraSize * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper anchor to the upper right corner: negative values lie inside.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + extraSize * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle as its own transform sees it: the pivot is at zero.</summary>
    public UiArea Area => new(-size * pivot, size * (Vector2.One - pivot));

    /// <summary>What layouts should give it, in place of what its text or its own layout needs.</summary>
    public float? RequestedWidth { get; set; }

    /// <inheritdoc cref="RequestedWidth"/>
    public float? RequestedHeight { get; set; }

    /// <summary>Its share of the room that a row or column has left over.</summary>
    public float StretchWeight { get; set; }

    /// <summary>Layouts leave it where it is.</summary>
    public bool IgnoresLayout { get; set; }

    /// <summary>Always as wide as what it holds.</summary>
    public bool FitsWidth { get; set; }

    /// <summary>Always as high as what it holds.</summary>
    public bool FitsHeight { get; set; }

    /// <summary>The width at which all that it holds has room.</summary>
    public float PreferredWidth => RequestedWidth ?? Object.Get<IUiSized>()?.PreferredWidth ?? OwnSize.X;

    public float PreferredHeight => PreferredHeightAt(size.X);

    public UiRoot? Root => Object.GetAbove<UiRoot>();

    /// <summary>The size that somebody set, whatever layouts have made of it.</summary>
    internal Vector2 OwnSize { get; private set; } = new(100);

    public float PreferredHeightAt(float width) => RequestedHeight ?? Object.Get<IUiSized>()?.PreferredHeightAt(width) ?? OwnSize.Y;

    /// <summary>A new rectangle in this one, on top of those that are there.</summary>
    /// <param name="anchor">Ties its own point there to the same point of this one: (0, 1) keeps it in the upper left corner.</param>
    public UiRect Add(string name, Vector2? size = null, Vector2 at = default, Vector2? anchor = null)
    {
        var position = anchor ?? new(.5f);
        return new SceneObject(name, Transform).Add<UiRect>(rect =>
        {
            rect.anchorMin = position;
            rect.anchorMax = position;
            rect.pivot = position;
            rect.anchored = at;
            rect.extraSize = rect.OwnSize = size ?? new(100);
            rect.UpdateTransform();
        });
    }

    /// <summary>Spreads it over the whole rectangle above, less a border.</summary>
    public UiRect Fill(UiInsets border = default)
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        SetOffsets(new(border.Left, border.Bottom), -new Vector2(border.Right, border.Top));
        return this;
    }

    /// <summary>Lower left, upper left, upper right and lower right corner in the world.</summary>
    public void GetCorners(Span<Vector3> corners)
    {
        var area = Area;
        corners[0] = Transform.PointToWorld(new(area.Min, 0));
        corners[1] = Transform.PointToWorld(new(area.Min.X, area.Max.Y, 0));
        corners[2] = Transform.PointToWorld(new(area.Max, 0));
        corners[3] = Transform.PointToWorld(new(area.Max.X, area.Min.Y, 0));
    }

    /// <summary>Whether a pixel of the screen shows a part of it.</summary>
    public bool Contains(Vector2 pixel) => ToLocal(pixel) is { } point && Area.Contains(point);

    /// <summary>A pixel of the screen as a point of this rectangle, seen from the pivot; none if the camera looks past its plane.</summary>
    public Vector2? ToLocal(Vector2 pixel) => ToLocal(pixel, Root?.Camera.OrNull());

    /// <summary>The point of the world that this pixel shows in the plane of the rectangle.</summary>
    public Vector3? ToWorld(Vector2 pixel) => ToLocal(pixel) is { } point ? Transform.PointToWorld(new(point, 0)) : null;

    /// <summary>The point of the world that covers its pivot and lies so much nearer to its root's camera; below 0, further off.</summary>
    public Vector3 PointBefore(float distance)
    {
        if (Root?.Camera.OrNull() is not { } camera) return Transform.Position;
        return camera.FromViewport(camera.ToViewport(Transform.Position) - new Vector3(0, 0, distance));
    }

    /// <summary>Lays out all that it holds within the call, for those who cannot wait for the end of the frame.</summary>
    public void Rebuild() => Ui.Arrange(this);

    /// <inheritdoc cref="ToLocal(Vector2)"/>
    /// <param name="camera">The one that it hangs before; none if it lies over the screen.</param>
    public Vector2? ToLocal(Vector2 pixel, Camera? camera)
    {
        var back = Transform.FromWorld;
        if (camera is null)
        {
            var flat = Vector3.Transform(new(pixel, 0), back);
            return new(flat.X, flat.Y);
        }
        var ray = camera.RayThrough(pixel);
        Vector3 from = Vector3.Transform(ray.Origin, back);
        Vector3 direction = Vector3.TransformNormal(ray.Direction, back);
        if (MathF.Abs(direction.Z) < 1e-9f || from.Z / direction.Z > 0) return null;
        var hit = from - direction * (from.Z / direction.Z);
        return new(hit.X, hit.Y);
    }

    /// <summary>Its root says how large it is and places it.</summary>
    internal void Drive(Vector2 whole)
    {
        isDriven = true;
        if (whole == size) return;
        OwnSize = whole;
        size = whole;
        PlaceChildren();
    }

    /// <summary>A layout gives it a part of the rectangle above, which its anchors then keep.</summary>
    internal void PlaceInSlot(UiArea slot)
    {
        ReadTransform();
        var room = GetParentArea().Area;
        extraSize = slot.Size - room.Size * (anchorMax - anchorMin);
        anchored = slot.PointAt(pivot) - AnchorPoint(room);
        UpdateTransform();
    }

    internal void Resize(Vector2 to)
    {
        if (to == size) return;
        ReadTransform();
        extraSize += to - size;
        UpdateTransform();
    }

    /// <summary>The object hangs on another now.</summary>
    internal void OnParentChanged(bool keepWorld)
    {
        if (isDriven) return;
        var (parent, room) = GetParentArea();
        if (keepWorld)
        {
            var local = Transform.LocalPosition;
            (parentRect, lastPosition, anchored) = (parent, local, new Vector2(local.X, local.Y) - AnchorPoint(room));
        }
        UpdateTransform();
    }

    /// <summary>Catches up with copies, and with whatever has changed without telling.</summary>
    internal void Refresh()
    {
        if (isDriven) return;
        var (parent, room) = GetParentArea();
        if (parent != parentRect || room != parentArea) UpdateTransform();
    }

    protected override void OnCreated() => UpdateTransform();

    (UiRect? Parent, UiArea Area) GetParentArea() =>
        Transform.Parent?.Object.Get<UiRect>() is { } parent ? (parent, parent.Area) : (null, default);

    Vector2 AnchorPoint(UiArea room) => room.PointAt(anchorMin + (anchorMax - anchorMin) * pivot);

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        ReadTransform();
        field = value;
        UpdateTransform();
    }

    void SetOffsets(Vector2 lower, Vector2 upper)
    {
        ReadTransform();
        extraSize = upper - lower;
        anchored = lower + extraSize * pivot;
        UpdateTransform();
        OwnSize = size;
    }

    // Tweens and play code may have moved the transform.
    void ReadTransform()
    {
        var local = Transform.LocalPosition;
        if (isDriven || local == lastPosition) return;
        var (parent, room) = GetParentArea();
        anchored = new Vector2(local.X, local.Y) - AnchorPoint(parent == parentRect ? parentArea : room);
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
