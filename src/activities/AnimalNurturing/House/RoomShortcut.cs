namespace Mobbi.AnimalNurturing;

/// <summary>
/// Opens the pet's house directly in a room, with a fixed pet for each room: the bear in the kitchen, the cat in the bedroom, and the
/// elephant in the bathroom.
/// </summary>
sealed class RoomShortcut : Component
{
    public RoomState room;

    protected override void OnUpdate()
    {
        if (SceneController_PETSMenu.Instance.AliveOrNull() is not { IsActiveAndEnabled: true, HasStarted: true } house) return;
        house.pet.SelectOption((PetType)room);
        house.rooms.ChangeState(room);
        Remove();
    }
}
