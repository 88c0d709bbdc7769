namespace Mobbi.FoodFun;

/// <summary>
/// Levels of the cake delivery game: the number of customers and the number of offered cakes in each round, with at most five of each. The
/// last round repeats.
/// </summary>
public sealed record CakeAwayLevelSelect(int[] LevelCustomerCount, int[] LevelCakeOptions);
