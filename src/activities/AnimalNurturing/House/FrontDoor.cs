namespace Mobbi.AnimalNurturing;

/// <summary>Leads straight to a room: any pet is at home there as soon as the house stands.</summary>
sealed class FrontDoor : Component
{
    public RoomState room;

    protected override void OnUpdate()
    {
        if (SceneController_PETSMenu.Instance.OrNone() is not { IsRunning: true, HasBegun: true } house) return;
        house.pet.SelectOption(Chance.Pick(Enum.GetValues<PetType>()));
        house.rooms.ChangeState(room);
        Remove();
    }
}
