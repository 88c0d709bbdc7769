namespace Mobbi.MarketFair;

/// <summary>Settings of a level of the tractor game, which starts when the tractor arrives.</summary>
/// <param name="Trailers">Number of trailers.</param>
/// <param name="ReachPoint">Point at which the tractor stops, as a fraction of the path's length. All trailers are in view there.</param>
/// <param name="Vegetables">Number of vegetables that fall from the sky, for each number of slices.</param>
sealed record Ride(int Trailers, float ReachPoint, params (int Number, int Slices)[] Vegetables)
{
    static readonly Ride[] all =
    [
        new(1, .38f, (1, 2)), new(1, .38f, (1, 3)),
        new(2, .39f, (1, 2), (1, 3)), new(2, .39f, (2, 3)), new(2, .39f, (1, 3), (1, 5)),
        new(3, .43f, (2, 3), (1, 2)), new(3, .43f, (3, 3)), new(3, .43f, (1, 3), (2, 5)), new(3, .43f, (1, 2), (1, 3), (1, 5)),
    ];

    /// <summary>Returns the settings of a level of the tractor game. Beyond the last defined level, the settings stay the same.</summary>
    /// <param name="level">Number of the level, starting with 1.</param>
    public static Ride ForLevel(int level) => all[Math.Clamp(level, 1, all.Length) - 1];
}
