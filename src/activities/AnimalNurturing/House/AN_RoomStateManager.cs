namespace Mobbi.AnimalNurturing;

/// <summary>Leads the pet, and what it thinks of, from room to room behind a cover that then clears.</summary>
public sealed class AN_RoomStateManager : HouseComponent
{
    const float ClearSeconds = 1;

    /// <summary>In the order of <see cref="RoomState"/>.</summary>
    public AN_HouseAttachPoint[] rooms = [];

    public UiImage cover = null!;

    /// <summary>Where the pet is; none until one has been chosen.</summary>
    public AN_HouseAttachPoint? CurrentRoom { get; private set; }

    public RoomState? currentRoomState => CurrentRoom is null ? null : (RoomState)Array.IndexOf(rooms, CurrentRoom);

    public void ChangeState(RoomState newRoomState)
    {
        CurrentRoom.OrNull()?.Leave();
        CurrentRoom = rooms[(int)newRoomState];
        CurrentRoom.Enter();
        House.petAnimator.MoveTo(CurrentRoom.petAttachPoint);
        House.expressions.Sit(CurrentRoom.isSeat);
        House.thoughts.Transform.Position = CurrentRoom.thoughtBubblePivot.Position;
        House.prompt.LookAround();
        House.roomButtons.DisableButtonOf(newRoomState);
        cover.Alpha = 1;
        FadeOutCover(ClearSeconds);
    }

    /// <summary>Clears the view, from wherever the cover is.</summary>
    public void FadeOutCover(float seconds)
    {
        Tweening.Kill(cover);
        cover.FadeTo(0, seconds);
    }

    protected override void OnStarted() => FadeOutCover(.5f);
}
