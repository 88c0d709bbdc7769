namespace Mobbi.PlayHouse;

/// <summary>Kind of food in the kitchen.</summary>
/// <param name="ToyAfterBites">Creates the toy for a number of bites that have been taken.</param>
/// <param name="Skin">First colour of the crumbs.</param>
/// <param name="Pulp">Second colour of the crumbs.</param>
sealed record FoodKind(Func<int, Toy> ToyAfterBites, Colour Skin, Colour Pulp)
{
    /// <summary>Number of models: whole, bitten and nearly eaten.</summary>
    public const int StageCount = 3;

    public bool FitsCupboard { get; init; } = true;
}
