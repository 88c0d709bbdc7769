namespace Mobbi.FoodFun;

/// <summary>Tree in the park. Characters can sit on its branch while the bird is away.</summary>
public sealed class ParkTree : PizzaParkStation;
