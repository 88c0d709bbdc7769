namespace Mobbi.FoodFun;

/// <summary>A tree with a branch on which people can sit once the bird has left it.</summary>
public sealed class ParkTree : PizzaParkStation;
