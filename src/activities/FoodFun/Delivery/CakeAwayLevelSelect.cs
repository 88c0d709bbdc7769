namespace Mobbi.FoodFun;

/// <summary>Number of customers and number of offered cakes in each round, with at most five of each. The last round repeats.</summary>
public sealed record CakeAwayLevelSelect(int[] LevelCustomerCount, int[] LevelCakeOptions);
