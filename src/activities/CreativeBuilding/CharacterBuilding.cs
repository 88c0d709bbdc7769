namespace Mobbi.CreativeBuilding;

/// <summary>Building on which people and animals can sit, but not on neighbouring pegs, because their heads are wider than a peg.</summary>
public class CharacterBuilding : BrickBuilding
{
    /// <summary>Minimum horizontal distance between two seated characters, in units.</summary>
    const float MinDistance = 1.5f * Grid.PegSpacing;

    /// <summary>Updates which pegs are available as seats. Pegs next to a seated character are not.</summary>
    public override void UpdateHumanPegsAvailability()
    {
        base.UpdateHumanPegsAvailability();
        foreach (var seat in SnapPegsForHuman)
            if (seat.IsAlive() && IsBesideCharacter(seat.Transform.Position)) seat.SetAvailable(false);
    }

    bool IsBesideCharacter(Vector3 seat)
    {
        return AnchoredHumanBricks.Exists(person => IsBeside(person.Transform.Position))
            || AnchoredAnimalBricks.Exists(animal => IsBeside(animal.Transform.Position));

        bool IsBeside(Vector3 character) =>
            MathF.Abs(character.X - seat.X) < MinDistance && MathF.Abs(character.Y - seat.Y) < BuildingCharacters.Height;
    }
}
