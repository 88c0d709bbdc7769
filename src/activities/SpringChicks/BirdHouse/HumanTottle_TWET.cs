namespace Mobbi.SpringToLife;

/// <summary>The child who builds along, and carries bricks and eggs.</summary>
public sealed class HumanTottle_TWET : Tottle_TWET
{
    public PropHoldPoint brickHoldPoint = null!;

    public PropHoldPoint BrickHoldPoint => brickHoldPoint;
}
