namespace Mobbi.MarketFair;

/// <summary>Settings of a level of the tractor game. A level starts when the tractor arrives.</summary>
/// <param name="Trailers">Number of trailers.</param>
/// <param name="ReachPoint">Point at which the tractor stops, as a fraction of the path's length. All trailers are in view there.</param>
/// <param name="Vegetables">Groups of vegetables that fall from the sky: the number of vegetables in the group, and the number of slices of
/// each.</param>
sealed record Ride(int Trailers, float ReachPoint, params (int Number, int Slices)[] Vegetables)
{
    static readonly Ride[] levels =
    [
        new(Trailers: 1, ReachPoint: .38f, (Number: 1, Slices: 2)),
        new(Trailers: 1, ReachPoint: .38f, (Number: 1, Slices: 3)),
        new(Trailers: 2, ReachPoint: .39f, (Number: 1, Slices: 2), (Number: 1, Slices: 3)),
        new(Trailers: 2, ReachPoint: .39f, (Number: 2, Slices: 3)),
        new(Trailers: 2, ReachPoint: .39f, (Number: 1, Slices: 3), (Number: 1, Slices: 5)),
        new(Trailers: 3, ReachPoint: .43f, (Number: 2, Slices: 3), (Number: 1, Slices: 2)),
        new(Trailers: 3, ReachPoint: .43f, (Number: 3, Slices: 3)),
        new(Trailers: 3, ReachPoint: .43f, (Number: 1, Slices: 3), (Number: 2, Slices: 5)),
        new(Trailers: 3, ReachPoint: .43f, (Number: 1, Slices: 2), (Number: 1, Slices: 3), (Number: 1, Slices: 5)),
    ];

    /// <summary>Returns the settings of a level of the tractor game. Beyond the last defined level, the settings stay the same.</summary>
    /// <param name="level">Number of the level, starting with 1.</param>
    public static Ride ForLevel(int level) => levels[Math.Clamp(level, 1, levels.Length) - 1];
}
