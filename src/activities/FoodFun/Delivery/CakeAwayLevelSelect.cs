namespace Mobbi.FoodFun;

/// <summary>Number of customers and number of cakes to choose from in each round, both at most five. The last round repeats.</summary>
public sealed record CakeAwayLevelSelect(int[] LevelCustomerCount, int[] LevelCakeOptions);
