namespace Mobbi;

/// <summary>A person who sits on the seats of a <see cref="BrickBuilding"/>.</summary>
public class HumanBrick : Human
{
    public Silhouette? polygonCollider2d;

    Vector2[] outlineLocal = [];

    public Plane DraggingPlane { get; private set; }

    public Vector2[] OutlineWorld { get; set; } = [];

    public Silhouette? PolygonCollider2d => polygonCollider2d;

    public void UpdateWorldOutline() => SideOutline.Place(outlineLocal, Transform.Position.AsVector2(), OutlineWorld);

    /// <summary>Leaves the building.</summary>
    public void JumpOff()
    {
        if (SnapPeg.IsAlive()) SnapPeg.AttachedItem = null;
        SnapPeg = null;
        BrickBuilding.Instance.OrNone()?.ReleaseBrick(this);
        Transform.Parent = null;
    }

    protected override void OnStarted()
    {
        DraggingPlane = DragPlane.Through(Transform.Position);
        outlineLocal = SideOutline.Around(polygonCollider2d);
        OutlineWorld = new Vector2[outlineLocal.Length];
    }
}
