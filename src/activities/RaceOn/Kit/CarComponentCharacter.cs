namespace Mobbi.RacingCars;

/// <summary>Driver of a racing car: a brick head in the cockpit.</summary>
public sealed class CarComponentCharacter : CarComponent
{
    public CarSelector.CharacterType characterType;

    public BrickHeadFace Face { get; set; } = null!;
}
