namespace Mobbi.HomeSweetHome;

/// <summary>Base class for the pets in the rooms of the house. They do not jump while they hold something or are dragged.</summary>
public abstract class RoomPet : RoomTottle
{
    public override bool CanEnterState(ITottleState? state) =>
        state is JumpingState ? !IsHoldingProp && !IsDragging : base.CanEnterState(state);
}
