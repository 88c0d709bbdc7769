using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>Conga dancer that can appear in a pattern. All kids count as one species, but each has its own head.</summary>
/// <param name="AnimalHead">Picture of the dancer's head for the pattern panel.</param>
/// <param name="Name">Name of the dancer, which tells the kids apart.</param>
sealed record AnimalOption(CongaAnimalID AnimalID, Texture AnimalHead, string Name)
{
    public bool IsChild => AnimalID == CongaAnimalID.Human;
}
