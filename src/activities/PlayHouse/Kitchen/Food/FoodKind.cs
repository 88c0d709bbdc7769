namespace Mobbi.PlayHouse;

/// <summary>Type of food in the kitchen.</summary>
/// <param name="CreateToy">Creates the 3D model of the food after a given number of bites.</param>
/// <param name="Skin">Skin colour of the crumbs.</param>
/// <param name="Pulp">Pulp colour of the crumbs.</param>
sealed record FoodKind(Func<int, Toy> CreateToy, Colour Skin, Colour Pulp)
{
    /// <summary>Number of models per type of food: whole, bitten and almost eaten.</summary>
    public const int StageCount = 3;

    public bool FitsCupboard { get; init; } = true;
}
