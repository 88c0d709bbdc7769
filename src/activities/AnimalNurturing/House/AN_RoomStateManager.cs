namespace Mobbi.AnimalNurturing;

/// <summary>Moves the pet and its thought bubble from room to room, behind a full-screen cover that fades out.</summary>
public sealed class AN_RoomStateManager : HouseComponent
{
    const float ClearSeconds = 1;

    /// <summary>Rooms of the pet's house, in the order of <see cref="RoomState"/>.</summary>
    public AN_HouseAttachPoint[] rooms = [];

    /// <summary>Full-screen image that hides the change of rooms.</summary>
    public UiImage cover = null!;

    /// <summary>Room that the pet is in, or null until the player has chosen a pet.</summary>
    public AN_HouseAttachPoint? CurrentRoom { get; private set; }

    public RoomState? currentRoomState => CurrentRoom is null ? null : (RoomState)Array.IndexOf(rooms, CurrentRoom);

    /// <summary>Moves the pet to another room.</summary>
    public void ChangeState(RoomState newRoomState)
    {
        CurrentRoom.AliveOrNull()?.Leave();
        CurrentRoom = rooms[(int)newRoomState];
        CurrentRoom.Enter();
        House.petAnimator.MoveTo(CurrentRoom.petAttachPoint);
        House.expressions.Sit(CurrentRoom.isSeat);
        House.thoughtBubble.Transform.Position = CurrentRoom.thoughtBubblePivot.Position;
        House.brickWobbler.ChoosePromptedBrick();
        House.roomButtons.DisableRoomButton(newRoomState);
        cover.Alpha = 1;
        FadeOutCover(ClearSeconds);
    }

    /// <summary>Fades out the full-screen cover from its current opacity.</summary>
    /// <param name="seconds">Duration of the fade, in seconds.</param>
    public void FadeOutCover(float seconds)
    {
        Tweening.Kill(cover);
        cover.FadeTo(0, seconds);
    }

    protected override void OnStarted() => FadeOutCover(.5f);
}
