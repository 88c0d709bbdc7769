namespace Mobbi.AnimalNurturing;

/// <summary>Base class for bricks in the bedroom.</summary>
public abstract class BedroomBrick_PETS : HouseBrick
{
    protected override Busy LockedBy => Busy.Playing | Busy.Asleep | Busy.Refusing;
}
