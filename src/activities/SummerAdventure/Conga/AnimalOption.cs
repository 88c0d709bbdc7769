using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Definition of a conga dancer that can be part of a pattern. All children count as the same species, but each child has a different head.
/// </summary>
/// <param name="AnimalHead">Picture of the head for the panel.</param>
/// <param name="Name">Name of the dancer that has this head.</param>
sealed record AnimalOption(CongaAnimalID AnimalID, Texture AnimalHead, string Name)
{
    public bool IsChild => AnimalID == CongaAnimalID.Human;
}
