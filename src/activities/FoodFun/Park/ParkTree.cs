namespace Mobbi.FoodFun;

/// <summary>Tree of the park. Characters can sit on its branch after the bird has left.</summary>
public sealed class ParkTree : PizzaParkStation;
