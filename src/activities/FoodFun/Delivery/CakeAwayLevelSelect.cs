namespace Mobbi.FoodFun;

/// <summary>For each round the number of customers and of cakes to choose from, five at most. The last round repeats.</summary>
public sealed record CakeAwayLevelSelect(int[] LevelCustomerCount, int[] LevelCakeOptions);
