namespace Mobbi.SummerAdventure;

/// <summary>Scene objects of a <see cref="Habitat"/>: a child, its animals, and the bricks for their home.</summary>
sealed class RHHabitatPack
{
    public RHTottle kid = null!;
    public List<RHAnimal> animals = [];

    /// <summary>Inactive prefabs of the bricks, in the order in which the river brings copies of them.</summary>
    public List<RHKiroBrick> spawnableBricks = [];

    /// <summary>Texture of a finished animal home, which the sign shows.</summary>
    public Texture inspirationalImage = null!;
}
