namespace Mobbi.SummerAdventure;

/// <summary>Falloff profile of a bounce along the vine: how far each point moves, depending on its distance from the centre.</summary>
/// <param name="Reach">Number of points on each side of the centre that bounce.</param>
/// <param name="CoreSize">Radius of the core, as a number of points. All points in the core move equally far.</param>
/// <param name="CoreWeight">Weight of the points in the core, from 0 to 1.</param>
/// <param name="Falloff">Weight of the points outside the core, which is divided by their distance from the centre.</param>
readonly record struct BounceShape(int Reach, int CoreSize, float CoreWeight, float Falloff)
{
    /// <summary>Shape of a bounce near an end of the vine.</summary>
    public static readonly BounceShape Side = new(Reach: 8, CoreSize: 1, CoreWeight: .96f, Falloff: .8f);

    /// <summary>Shape of a bounce in the middle of the vine, which moves as a whole.</summary>
    public static readonly BounceShape Middle = new(Reach: 12, CoreSize: 4, CoreWeight: .56f, Falloff: 1.4f);

    /// <summary>Returns the weight of a point, from 0 (not moved) to 1 (fully moved by the bounce).</summary>
    /// <param name="distance">Distance between the point and the centre of the bounce, as a number of points.</param>
    public float GetWeight(int distance)
    {
        if (distance > Reach) return 0;
        return distance < CoreSize ? CoreWeight : Falloff / distance;
    }
}
