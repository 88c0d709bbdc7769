namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Base class for the bricks of a building area. Defines the collision outline that determines where other bricks fit.</summary>
public abstract class AbstractBuildComponent : Component
{
    /// <summary>Inset of the collision outline on each side, in units, so that neighbouring bricks do not collide.</summary>
    const float polygonColliderOffset = .035f;

    /// <summary>Maximum height above the brick's origin for a corner to count as part of the bottom edge, in units.</summary>
    const float MaxLowerEdgeHeight = .035f;

    /// <summary>
    /// Silhouette of the brick in the XY plane. By default, the one on the same object. Without a silhouette, the brick never collides.
    /// </summary>
    public Silhouette? polygonCollider2D;

    /// <summary>Collision outline of the brick in world space. While the brick is dragged, includes all bricks stacked on it.</summary>
    public List<Vector2> WorldOutline { get; private set; } = [];

    /// <summary>Collision outline of the brick in local space.</summary>
    public List<Vector2> LocalOutline { get; private set; } = [];

    /// <summary>World position of the brick in the XY plane.</summary>
    private protected Vector2 Position2D => Transform.Position.AsVector2();

    public virtual void UpdateWorldOutline()
    {
        var position = Position2D;
        WorldOutline.Clear();
        foreach (var corner in LocalOutline) WorldOutline.Add(position + corner);
    }

    /// <summary>Closes the brick's silhouette and shrinks it to leave a gap between neighbouring bricks.</summary>
    protected virtual void OverridePolygonOutline()
    {
        if (polygonCollider2D.AliveOrNull() is not { Corners: { Length: > 0 } corners } shape) return;
        shape.Corners = [.. corners.Select(MoveInward), MoveInward(corners[0])];
    }

    static Vector2 MoveInward(Vector2 corner)
    {
        bool isLeft = corner.X < 0;
        bool isLower = corner.Y < MaxLowerEdgeHeight;
        return corner + polygonColliderOffset * new Vector2(isLeft ? 1 : -1, isLower ? 1 : -1);
    }

    protected virtual void SetWorldOutline()
    {
        LocalOutline.Clear();
        if (polygonCollider2D.AliveOrNull() is not { Corners: { Length: > 0 } corners }) return;
        LocalOutline.AddRange(corners);
        LocalOutline.Add(corners[0]);
    }
}
