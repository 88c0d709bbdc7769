namespace Mobbi.SummerAdventure;

/// <summary>Who wants a home, and what it can be built of.</summary>
sealed class RHHabitatPack
{
    public RHTottle kid = null!;
    public List<RHAnimal> animals = [];

    /// <summary>Sleeping bricks, in the order in which the river brings copies of them.</summary>
    public List<RHKiroBrick> spawnableBricks = [];

    /// <summary>A home that somebody has built before.</summary>
    public Texture inspirationalImage = null!;
}
