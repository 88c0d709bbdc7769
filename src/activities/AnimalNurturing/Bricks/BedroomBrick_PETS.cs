namespace Mobbi.AnimalNurturing;

public abstract class BedroomBrick_PETS : HouseBrick
{
    protected override Busy LockedBy => Busy.Playing | Busy.Asleep | Busy.Refusing;
}
