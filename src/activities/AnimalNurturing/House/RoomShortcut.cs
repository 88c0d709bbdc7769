namespace Mobbi.AnimalNurturing;

/// <summary>Leads straight to a room: the bear is in the kitchen, the cat on the bed, and the elephant in the bathroom.</summary>
sealed class RoomShortcut : Component
{
    public RoomState room;

    protected override void OnUpdate()
    {
        if (SceneController_PETSMenu.Instance.OrNull() is not { IsActiveAndEnabled: true, HasStarted: true } house) return;
        house.pet.SelectOption((PetType)room);
        house.rooms.ChangeState(room);
        Remove();
    }
}
