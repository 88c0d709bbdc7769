namespace Mobbi.WorldAnimals;

/// <summary>
/// Component for the boy's building next to the sandcastle. Bricks that the player drags towards the castle pass in front of it.
/// </summary>
public sealed class BoysBuilding : BrickBuilding
{
    /// <summary>X coordinate of the sandcastle's right edge.</summary>
    public float castleRightX;

    public override bool OutlineCollidesAnchoredBricks(Vector2[] outline) =>
        base.OutlineCollidesAnchoredBricks(outline) || Array.Exists(outline, corner => corner.X < castleRightX);
}
