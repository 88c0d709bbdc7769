namespace Mobbi.AnimalNurturing;

/// <summary>Leads the pet, and what it thinks of, from room to room behind a cover that then clears.</summary>
public sealed class AN_RoomStateManager : HousePart
{
    const float ClearSeconds = 1;

    /// <summary>In the order of <see cref="RoomState"/>.</summary>
    public AN_HouseAttachPoint[] rooms = [];

    public UiImage cover = null!;

    /// <summary>Where the pet is; none until one has been chosen.</summary>
    public AN_HouseAttachPoint? Room { get; private set; }

    public RoomState? currentRoomState => Room is null ? null : (RoomState)Array.IndexOf(rooms, Room);

    public void ChangeState(RoomState newRoomState)
    {
        Room.OrNull()?.Leave();
        Room = rooms[(int)newRoomState];
        Room.Enter();
        House.petAnimator.MoveTo(Room.petAttachPoint);
        House.expressions.Sit(Room.isSeat);
        House.thoughts.Transform.Position = Room.thoughtBubblePivot.Position;
        House.prompt.LookAround();
        House.roomButtons.ShowWhere(newRoomState);
        cover.Alpha = 1;
        Uncover(ClearSeconds);
    }

    /// <summary>Clears the view, from wherever the cover is.</summary>
    public void Uncover(float seconds)
    {
        Tweening.Kill(cover);
        cover.FadeTo(0, seconds);
    }

    protected override void OnStarted() => Uncover(.5f);
}
