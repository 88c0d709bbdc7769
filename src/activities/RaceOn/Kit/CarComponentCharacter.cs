namespace Mobbi.RacingCars;

/// <summary>The driver of a racing car: a brick head in its cockpit.</summary>
public sealed class CarComponentCharacter : CarComponent
{
    public CarSelector.CharacterType characterType;

    public BrickHeadFace Face { get; set; } = null!;
}
