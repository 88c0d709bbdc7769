namespace Mobbi.CreativeBuilding;

/// <summary>
/// Brick of the free building scene. When the player taps its picture in the menu, it is thrown to a free spot in front of the building.
/// </summary>
public sealed class MenuBrick : KiroBrick
{
    /// <summary>Minimum starting height of a brick thrown from the menu, in units. Prevents it from coming out of the ground.</summary>
    const float MinHeight = 1.5f;

    const float FlightSeconds = 1.1f;

    /// <summary>Distance between neighbouring landing spots of bricks from the menu, in units.</summary>
    const float SpotSpacing = 2.4f;

    /// <summary>X coordinates of the landing spots of bricks from the menu, all in front of the base plate.</summary>
    static readonly float[] spots = [-4.4f, -2, .4f, 2.8f];

    public BrickShape shape = null!;

    float landingX;
    double landingTime;

    /// <summary>X coordinate that the brick occupies: its landing spot while it is airborne, and otherwise its own position.</summary>
    float OccupiedX => Time.Now < landingTime ? landingX : Transform.Position.X;

    public override void DropFromScreenPos(float x, float y)
    {
        base.DropFromScreenPos(x, y);
        var start = Transform.Position with { Y = MathF.Max(Transform.Position.Y, MinHeight) };
        Transform.Position = start;
        landingX = FindFreeX();
        landingTime = Time.Now + FlightSeconds;
        var offset = new Vector3(landingX - start.X, -start.Y, 0);
        var launchVelocity = offset / FlightSeconds - Physics.Gravity * FlightSeconds / 2;
        // Compensates for the part of the velocity that a released brick loses.
        StartFall(dragVelocity: launchVelocity / RetainedVelocityFraction);
    }

    // Returns the x coordinate of the landing spot with the fewest bricks, because a heap would hide the building. Chooses at random
    // between equal spots.
    float FindFreeX()
    {
        var others = Building.LooseBricks.OfType<MenuBrick>().Where(other => other != this && other.IsAlive()).ToArray();
        var shuffledSpots = spots.OrderBy(static _ => GameRandom.NextValue);
        return shuffledSpots.MinBy(CrowdingAt);

        float CrowdingAt(float spot) => others.Sum(other => MathF.Max(SpotSpacing - MathF.Abs(other.OccupiedX - spot), 0));
    }
}
