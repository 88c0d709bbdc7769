namespace Mobbi;

/// <summary>Animal that can be placed on the seats of a <see cref="BrickBuilding"/>.</summary>
public class AnimalBrick : Animal, IOutlined
{
    /// <summary>Side-view silhouette of the animal, which the building uses to check for free space.</summary>
    public Silhouette? polygonCollider2d;

    CollisionOutline outline = new([]);

    public Plane DraggingPlane => draggingPlane;

    /// <summary>Outline of the animal in world space, at its current or last tested position.</summary>
    public Vector2[] OutlineWorld => outline.outlineWorld;

    protected override void OnStarted()
    {
        base.OnStarted();
        outline = CollisionOutline.Around(polygonCollider2d);
        if (BrickBuilding.Instance.AliveOrNull() is { } building) snapPegs = building.SnapPegsForHuman;
    }

    public void UpdateWorldOutline() => UpdateWorldOutline(Transform.Position.AsVector2());

    public void UpdateWorldOutline(Vector2 parent2DPos) => outline.MoveTo(parent2DPos);

    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (pointer == touchEventData && BrickBuilding.IsSeat(SnapPeg)) ReleaseFrom(SnapPeg);
        base.OnBeginDrag(pointer);
    }

    void ReleaseFrom(BaseSnapPeg seat)
    {
        BrickBuilding.Instance.ReleaseBrick(this);
        bool movesWithBrick = Transform.Parent == seat.Transform;
        if (movesWithBrick) Transform.Parent = null;
    }

    protected override void HandleOnDragEnd(PointerEvent pointer)
    {
        if (BrickBuilding.IsSeat(SnapPeg)) AnchorOn(SnapPeg);
    }

    void AnchorOn(BaseSnapPeg seat)
    {
        UpdateWorldOutline();
        BrickBuilding.Instance.AnchorBrick(this);
        if (seat.IsMountPegForHuman) Transform.Parent = seat.Transform;
    }
}
