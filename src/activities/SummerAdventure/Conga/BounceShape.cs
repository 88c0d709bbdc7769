namespace Mobbi.SummerAdventure;

/// <summary>
/// Falloff of a bounce along the vine: how far each point moves, depending on its distance from the centre of the bounce.
/// </summary>
/// <param name="Reach">Number of points that bounce on each side of the centre.</param>
/// <param name="CoreSize">Radius of the core, as a number of points. All points in the core move equally far.</param>
/// <param name="CoreWeight">Weight of the points in the core, from 0 to 1.</param>
/// <param name="Falloff">Weight outside the core, before division by the distance from the centre.</param>
readonly record struct BounceShape(int Reach, int CoreSize, float CoreWeight, float Falloff)
{
    /// <summary>Falloff of a bounce near either end of the vine.</summary>
    public static readonly BounceShape Side = new(Reach: 8, CoreSize: 1, CoreWeight: .96f, Falloff: .8f);

    /// <summary>Falloff of a bounce in the middle of the vine, which moves as a whole.</summary>
    public static readonly BounceShape Middle = new(Reach: 12, CoreSize: 4, CoreWeight: .56f, Falloff: 1.4f);

    /// <summary>Returns how far a point moves with the bounce, from 0 (not at all) to 1 (fully).</summary>
    /// <param name="distance">Distance from the centre of the bounce, as a number of points.</param>
    public float GetWeight(int distance)
    {
        if (distance > Reach) return 0;
        return distance < CoreSize ? CoreWeight : Falloff / distance;
    }
}
