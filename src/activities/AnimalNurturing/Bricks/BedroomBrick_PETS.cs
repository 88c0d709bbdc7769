namespace Mobbi.AnimalNurturing;

/// <summary>Base class for bricks in the bedroom.</summary>
public abstract class BedroomBrick_PETS : HouseBrick
{
    protected override BusyStates BlockingStates => BusyStates.Playing | BusyStates.Asleep | BusyStates.Refusing;
}
