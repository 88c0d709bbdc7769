namespace Mobbi.WorldAnimals;

/// <summary>
/// Boy's building next to the sandcastle. Its bricks do not connect over the castle, but pass in front of it when dragged there.
/// </summary>
public sealed class BoysBuilding : BrickBuilding
{
    /// <summary>X coordinate of the sandcastle's right edge.</summary>
    public float castleRightX;

    public override bool OutlineCollidesAnchoredBricks(Vector2[] outline) =>
        base.OutlineCollidesAnchoredBricks(outline) || Array.Exists(outline, corner => corner.X < castleRightX);
}
