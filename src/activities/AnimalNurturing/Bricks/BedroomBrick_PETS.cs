namespace Mobbi.AnimalNurturing;

/// <summary>Base class for the picture bricks in the pet's bedroom.</summary>
public abstract class BedroomBrick_PETS : HouseBrick
{
    protected override BusyStates BlockingStates => BusyStates.Playing | BusyStates.Asleep | BusyStates.Refusing;
}
