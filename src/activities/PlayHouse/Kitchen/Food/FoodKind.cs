namespace Mobbi.PlayHouse;

/// <summary>What the kitchen offers to eat: its looks by the bites taken, and the colours of its crumbs.</summary>
sealed record FoodKind(Func<int, Toy> ToyAfterBites, Colour Skin, Colour Pulp)
{
    /// <summary>Whole, bitten and nearly gone.</summary>
    public const int StageCount = 3;

    public bool FitsCupboard { get; init; } = true;
}
