namespace Mobbi.MarketFair;

/// <summary>Level settings for the tractor game.</summary>
/// <param name="Trailers">Number of trailers.</param>
/// <param name="ReachPoint">Position on the path where the tractor stops with all trailers in view, from 0 (start) to 1 (end).</param>
/// <param name="Vegetables">Vegetables that fall from the sky, grouped by size: the number of vegetables, and the number of slices of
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

    /// <summary>Returns the settings for a level. Levels beyond the last one repeat its settings.</summary>
    /// <param name="level">Level number, starting at 1.</param>
    public static Ride ForLevel(int level) => levels[Math.Clamp(level, 1, levels.Length) - 1];
}
