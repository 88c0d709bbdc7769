namespace Mobbi.SummerAdventure;

/// <summary>Scene objects of a <see cref="Habitat"/>: a kid, its animals and the bricks for their home.</summary>
sealed class RHHabitatPack
{
    public RHTottle kid = null!;
    public List<RHAnimal> animals = [];

    /// <summary>Inactive brick prefabs, in the order in which the river brings copies of them.</summary>
    public List<RHKiroBrick> spawnableBricks = [];

    /// <summary>Picture of the finished home for the sign.</summary>
    public Texture inspirationalImage = null!;
}
