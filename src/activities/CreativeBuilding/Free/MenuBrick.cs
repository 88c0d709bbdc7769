namespace Mobbi.CreativeBuilding;

/// <summary>Brick of the free building scene. A tap on the menu throws it to a free spot in front of the building.</summary>
public sealed class MenuBrick : KiroBrick
{
    /// <summary>Minimum height at which a thrown brick starts, so that it does not come out of the ground, in units.</summary>
    const float MinHeight = 1.5f;

    const float FlightSeconds = 1.1f;

    /// <summary>Fraction of its velocity that a thrown brick keeps when the player releases it.</summary>
    const float ReleasedTossFraction = .85f;

    /// <summary>Distance between two bricks that lie side by side, in units.</summary>
    const float SpotSpacing = 2.4f;

    /// <summary>X coordinates of the spots where bricks land, all in front of the base plate.</summary>
    static readonly float[] spots = [-4.4f, -2, .4f, 2.8f];

    public BrickShape shape = null!;

    float landingX;
    double landingTime;

    /// <summary>X coordinate that the brick occupies: that of its landing position during a flight, and otherwise its own.</summary>
    float OccupiedX => Time.Now < landingTime ? landingX : Transform.Position.X;

    public override void DropFromScreenPos(float x, float y)
    {
        base.DropFromScreenPos(x, y);
        var start = Transform.Position with { Y = MathF.Max(Transform.Position.Y, MinHeight) };
        Transform.Position = start;
        landingX = FindFreeX();
        landingTime = Time.Now + FlightSeconds;
        var offset = new Vector3(landingX - start.X, -start.Y, 0);
        velocity = (offset / FlightSeconds - Physics.Gravity * FlightSeconds / 2) / ReleasedTossFraction;
        StartFall();
        velocity = default;
    }

    // Returns the x coordinate of the spot with the fewest bricks, because a heap would hide the building. Chooses at random between equal
    // spots.
    float FindFreeX()
    {
        var others = Building.LooseBricks.OfType<MenuBrick>().Where(other => other != this && other.IsAlive()).ToArray();
        return spots.OrderBy(static _ => GameRandom.NextValue).MinBy(CrowdingAt);

        float CrowdingAt(float spot) => others.Sum(other => MathF.Max(SpotSpacing - MathF.Abs(other.OccupiedX - spot), 0));
    }
}
