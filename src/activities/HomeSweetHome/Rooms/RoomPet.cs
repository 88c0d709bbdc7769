namespace Mobbi.HomeSweetHome;

/// <summary>Base class for the pets in the house. They cannot jump while they are holding something or being dragged.</summary>
public abstract class RoomPet : RoomTottle
{
    public override bool CanEnterState(ITottleState? state) =>
        state is JumpingState ? !IsHoldingProp && !IsDragging : base.CanEnterState(state);
}
