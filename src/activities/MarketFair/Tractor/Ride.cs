namespace Mobbi.MarketFair;

/// <summary>What one visit of the tractor brings.</summary>
/// <param name="Trailers">How many there are.</param>
/// <param name="ReachPoint">The share of its way where it stops, so that all of them are in the picture.</param>
/// <param name="Vegetables">How many of so many slices.</param>
sealed record Ride(int Trailers, float ReachPoint, params (int Number, int Slices)[] Vegetables)
{
    static readonly Ride[] all =
    [
        new(1, .38f, (1, 2)), new(1, .38f, (1, 3)),
        new(2, .39f, (1, 2), (1, 3)), new(2, .39f, (2, 3)), new(2, .39f, (1, 3), (1, 5)),
        new(3, .43f, (2, 3), (1, 2)), new(3, .43f, (3, 3)), new(3, .43f, (1, 3), (2, 5)), new(3, .43f, (1, 2), (1, 3), (1, 5)),
    ];

    /// <param name="level">From 1 on. The last one comes again and again.</param>
    public static Ride ForLevel(int level) => all[Math.Clamp(level, 1, all.Length) - 1];
}
