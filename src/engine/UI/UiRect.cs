namespace Toybox;

/// <summary>
/// Rectangle of a UI element, positioned relative to its parent's rectangle. Controls its transform, and adopts changes that other code
/// makes to the transform. Sizes are in canvas units; see <see cref="UiRoot"/>.
/// </summary>
public sealed class UiRect : UiLayoutItem
{
    static readonly Vector2 defaultAnchor = new(.5f);
    static readonly Vector2 defaultSize = new(100);

    // Placement without moves by other code. Use the property to read or change it.
    UiPlacement placement = new(UiAnchors.At(defaultAnchor), Position: Vector2.Zero, defaultSize);

    Vector2 size = defaultSize;

    // Parent, areas and position at the last update of the transform.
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
        get => Anchors.Min;
        set => Anchors = Anchors with { Min = value };
    }

    /// <summary>
    /// Anchor of the upper right corner, as fractions of the parent's size. If both anchors are equal, the rectangle has a fixed size;
    /// otherwise, it stretches with its parent.
    /// </summary>
    public Vector2 AnchorMax
    {
        get => Anchors.Max;
        set => Anchors = Anchors with { Max = value };
    }

    /// <summary>Centre of rotation and scaling, as fractions of the rectangle's size. (0, 0) is the lower left corner.</summary>
    public Vector2 Pivot
    {
        get => Anchors.Pivot;
        set => Anchors = Anchors with { Pivot = value };
    }

    /// <summary>Position of the pivot relative to the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => Placement.Position;
        set => Placement = Placement with { Position = value };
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

    public override float Width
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
        get => Placement.OffsetMin;
        set => Stretch(Placement.WithOffsets(value, OffsetMax));
    }

    /// <summary>Offset of the upper right corner from its anchor. Negative values are inside the parent.</summary>
    public Vector2 OffsetMax
    {
        get => Placement.OffsetMax;
        set => Stretch(Placement.WithOffsets(OffsetMin, value));
    }

    /// <summary>Area of the rectangle in local space, with the pivot at the origin.</summary>
    public UiArea Area => new(-size * Pivot, size * (Vector2.One - Pivot));

    /// <summary>Canvas that contains the rectangle, or null if there is none.</summary>
    public UiRoot? Root => Object.GetInParents<UiRoot>();

    UiAnchors Anchors
    {
        get => placement.Anchors;
        set
        {
            if (value != Anchors) Placement = Placement with { Anchors = value };
        }
    }

    // Placement relative to the parent, including moves of the transform by tweens or other code. Setting it updates the transform.
    UiPlacement Placement
    {
        get
        {
            AdoptExternalMove();
            return placement;
        }
        set
        {
            placement = value;
            UpdateTransform();
        }
    }

    /// <summary>Adds a child rectangle on top of the existing children.</summary>
    /// <param name="position">Offset from the anchor.</param>
    /// <param name="anchor">Point of the parent to which the same point of the child is attached, for example (0, 1) for the upper left
    /// corner. The default is the centre.</param>
    public UiRect AddChild(string name, Vector2? size = null, Vector2 position = default, Vector2? anchor = null) =>
        new SceneObject(name, Transform).Add<UiRect>(rect =>
        {
            rect.OwnSize = size ?? defaultSize;
            rect.placement = new(UiAnchors.At(anchor ?? defaultAnchor), position, rect.OwnSize);
            rect.UpdateTransform();
        });

    /// <summary>Stretches the rectangle to fill its parent, with optional margins.</summary>
    public UiRect FillParent(UiInsets border = default)
    {
        var stretched = Placement with { Anchors = Anchors with { Min = Vector2.Zero, Max = Vector2.One } };
        Stretch(stretched.WithOffsets(new(border.Left, border.Bottom), -new Vector2(border.Right, border.Top)));
        return this;
    }

    /// <summary>Updates the layout of the rectangle and its descendants immediately, instead of at the end of the frame.</summary>
    public void UpdateLayout() => Ui.Arrange(this);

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
    internal void PlaceInSlot(UiArea slot) => Placement = Placement.WithArea(slot, GetParentArea().Area);

    /// <summary>Resizes the rectangle without changing <see cref="UiLayoutItem.OwnSize"/>, for example in a layout.</summary>
    internal void Resize(Vector2 newSize)
    {
        if (newSize == size) return;
        var current = Placement;
        Placement = current with { SizeBeyondAnchors = current.SizeBeyondAnchors + (newSize - size) };
    }

    /// <summary>Updates the rectangle after its parent has changed.</summary>
    /// <param name="keepWorld">Whether to keep the world position instead of the position relative to the anchors.</param>
    internal void OnParentChanged(bool keepWorld)
    {
        if (isControlledByRoot) return;
        if (keepWorld)
        {
            var (parent, area) = GetParentArea();
            AdoptPosition(area);
            parentRect = parent;
        }
        UpdateTransform();
    }

    /// <summary>Recalculates the position and size if the parent has been replaced or resized. Called before each layout.</summary>
    internal void Refresh()
    {
        if (isControlledByRoot) return;
        var (parent, area) = GetParentArea();
        if (parent != parentRect || area != parentArea) UpdateTransform();
    }

    protected override void OnCreated() => UpdateTransform();

    (UiRect? Parent, UiArea Area) GetParentArea() =>
        Transform.Parent?.Object.Get<UiRect>() is { } parent ? (parent, parent.Area) : (null, default);

    // Changes the placement and keeps the resulting size as the rectangle's own.
    void Stretch(UiPlacement newPlacement)
    {
        Placement = newPlacement;
        OwnSize = size;
    }

    // Adopts the new position if tweens or other code have moved the transform.
    void AdoptExternalMove()
    {
        if (isControlledByRoot || Transform.LocalPosition == placedPosition) return;
        var (parent, area) = GetParentArea();
        AdoptPosition(parent == parentRect ? parentArea : area);
    }

    void AdoptPosition(UiArea area)
    {
        placedPosition = Transform.LocalPosition;
        placement = placement.WithPivotAt(placedPosition.AsVector2(), area);
    }

    void UpdateTransform()
    {
        if (isControlledByRoot) return;
        AdoptExternalMove();
        (parentRect, parentArea) = GetParentArea();
        size = placement.GetSize(parentArea);
        placedPosition = new(placement.GetPivotPosition(parentArea), placedPosition.Z);
        if (Transform.LocalPosition != placedPosition) Transform.LocalPosition = placedPosition;
        if (Area != lastArea) PlaceChildren();
    }

    void PlaceChildren()
    {
        lastArea = Area;
        foreach (var child in Transform.ChildList) child.Object.Get<UiRect>()?.UpdateTransform();
    }
}
