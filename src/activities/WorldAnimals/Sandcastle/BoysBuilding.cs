namespace Mobbi.WorldAnimals;

/// <summary>The boy's building next to the sandcastle. Bricks that are dragged towards the castle pass in front of it.</summary>
public sealed class BoysBuilding : BrickBuilding
{
    /// <summary>X coordinate of the castle's right end.</summary>
    public float castleEnd;

    public override bool OutlineCollidesAnchoredBricks(Vector2[] outline) =>
        base.OutlineCollidesAnchoredBricks(outline) || Array.Exists(outline, corner => corner.X < castleEnd);
}
