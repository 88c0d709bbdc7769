namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Base class for the bricks of a building area. Defines their collision outline, which determines where other bricks fit.
/// </summary>
public abstract class AbstractBuildComponent : Component
{
    /// <summary>
    /// Inset by which the collision outline is shrunk on each side, in units, so that neighbouring bricks do not collide.
    /// </summary>
    const float polygonColliderOffset = .035f;

    /// <summary>Maximum height at which a corner counts as part of the brick's lower edge, in units above the brick's origin.</summary>
    const float MaxLowerEdgeHeight = .035f;

    /// <summary>
    /// Silhouette of the brick in the XY plane. By default, the one on the object. Without a silhouette, the brick never collides.
    /// </summary>
    public Silhouette? polygonCollider2D;

    /// <summary>Collision outline of the brick in world space. During a drag, it includes all bricks on top of this one.</summary>
    public List<Vector2> WorldOutline { get; private set; } = [];

    /// <summary>Collision outline of the brick in its local space.</summary>
    public List<Vector2> LocalOutline { get; private set; } = [];

    /// <summary>Position of the brick in the XY plane.</summary>
    private protected Vector2 Position2D => Transform.Position.AsVector2();

    public virtual void UpdateWorldOutline()
    {
        var position = Position2D;
        WorldOutline.Clear();
        foreach (var corner in LocalOutline) WorldOutline.Add(position + corner);
    }

    /// <summary>Closes the collision outline, and shrinks it to leave room between neighbouring bricks.</summary>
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
