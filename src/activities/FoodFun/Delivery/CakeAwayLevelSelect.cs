namespace Mobbi.FoodFun;

/// <summary>
/// Difficulty levels of the cake delivery game: the number of customers and the number of cakes offered in each round, at most five of
/// each. The last round repeats.
/// </summary>
public sealed record CakeAwayLevelSelect(int[] LevelCustomerCount, int[] LevelCakeOptions);
