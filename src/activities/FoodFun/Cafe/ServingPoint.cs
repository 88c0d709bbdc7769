namespace Mobbi.FoodFun;

/// <summary>One side of the café counter, where staff put down or pick up food.</summary>
public sealed class ServingPoint : KitchenStation
{
    public override void CharacterReachedFloorMark(ComplexCharacter staff)
    {
        (staff as BakingStaff)?.ServeAtPoint(this);
        (staff as WaitingStaff)?.ReachedServingPoint(this);
    }

    public override void AssignItem(SceneObject item)
    {
        base.AssignItem(item);
        if (this == Cafe.TakeAwayServingPoint) Cafe.FoodServedOnCounter();
    }
}
