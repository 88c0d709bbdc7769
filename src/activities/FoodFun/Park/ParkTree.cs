namespace Mobbi.FoodFun;

/// <summary>A tree with a branch to sit on, which the bird has to give up first.</summary>
public sealed class ParkTree : PizzaParkStation;
