namespace Mobbi.SummerAdventure;

/// <summary>Shape of a bounce of the vine, which determines how far each point moves.</summary>
/// <param name="Reach">Number of points on each side of the centre that bounce.</param>
/// <param name="CoreSize">Distance from the centre within which all points move equally far, as a number of points.</param>
/// <param name="CoreWeight">Weight of the points near the centre, from 0 to 1.</param>
/// <param name="Falloff">Weight of the other points, which is divided by their distance from the centre.</param>
readonly record struct BounceShape(int Reach, int CoreSize, float CoreWeight, float Falloff)
{
    /// <summary>Shape of a bounce near an end of the vine.</summary>
    public static readonly BounceShape Side = new(Reach: 8, CoreSize: 1, CoreWeight: .96f, Falloff: .8f);

    /// <summary>Shape of a bounce in the middle of the vine, which moves as a whole.</summary>
    public static readonly BounceShape Middle = new(Reach: 12, CoreSize: 4, CoreWeight: .56f, Falloff: 1.4f);

    /// <summary>Returns how strongly the bounce displaces a point, from 0 to 1.</summary>
    /// <param name="distance">Number of points between this point and the centre of the bounce.</param>
    public float GetWeight(int distance)
    {
        if (distance > Reach) return 0;
        return distance < CoreSize ? CoreWeight : Falloff / distance;
    }
}
