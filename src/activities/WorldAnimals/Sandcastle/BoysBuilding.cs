namespace Mobbi.WorldAnimals;

/// <summary>The boy's plate beside the sandcastle. Whatever is carried off it passes before the castle, and falls there.</summary>
public sealed class BoysBuilding : BrickBuilding
{
    /// <summary>How far the castle reaches toward the plate.</summary>
    public float castleEnd;

    public override bool OutlineCollidesAnchoredBricks(Vector2[] outline) =>
        base.OutlineCollidesAnchoredBricks(outline) || Array.Exists(outline, corner => corner.X < castleEnd);
}
