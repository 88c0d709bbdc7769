namespace Mobbi.PlayHouse;

/// <summary>Type of food in the kitchen.</summary>
/// <param name="CreateToy">Returns the model of the food for a number of bites taken.</param>
/// <param name="Skin">First colour of the crumbs.</param>
/// <param name="Pulp">Second colour of the crumbs.</param>
sealed record FoodKind(Func<int, Toy> CreateToy, Colour Skin, Colour Pulp)
{
    /// <summary>Number of models for each type of food: whole, bitten and almost eaten.</summary>
    public const int StageCount = 3;

    public bool FitsCupboard { get; init; } = true;
}
