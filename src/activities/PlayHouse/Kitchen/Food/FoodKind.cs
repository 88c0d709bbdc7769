namespace Mobbi.PlayHouse;

/// <summary>What the kitchen offers to eat: its looks by the bites taken, and the colours of its crumbs.</summary>
sealed record FoodKind(Func<int, Toy> Bitten, Colour Skin, Colour Pulp)
{
    /// <summary>Whole, bitten and nearly gone.</summary>
    public const int Looks = 3;

    public bool FitsCupboard { get; init; } = true;
}
