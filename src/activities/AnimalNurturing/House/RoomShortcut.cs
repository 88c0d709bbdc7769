namespace Mobbi.AnimalNurturing;

/// <summary>
/// Component that opens the house directly in a room, without the choice of a pet. The bear is in the kitchen, the cat in the bedroom, or
/// the elephant in the bathroom.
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
