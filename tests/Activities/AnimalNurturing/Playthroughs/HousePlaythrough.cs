namespace Mobbi.AnimalNurturing.Tests;

/// <summary>
/// Base class for automated playthroughs of the pet's house. Fulfils the pet's wishes: goes to the right room, and taps the brick that
/// shows the wish.
/// </summary>
abstract class HousePlaythrough(string place) : Playthrough($"AnimalNurturing/{place}")
{
    // Timeout for a wish that can be fulfilled in a given room, in seconds. Long, because the pet's wishes are random.
    const float WishTimeout = 900;

    protected SceneController_PETSMenu House => Require<SceneController_PETSMenu>();

    protected override Dictionary<string, string> UnresponsiveOnPurpose =>
        new() { ["Another pet"] = "opens another picture at once, with its own sounds" };

    protected override Dictionary<string, string> StopsRespondingOnPurpose => new() { ["Zzz brick"] = "finds the pet asleep" };

    protected void ChoosePet()
    {
        // An earlier touch may have sent the pet away, in which case the pet selection is about to open.
        Wait(.1f);
        RepeatUntil("a pet has been chosen", () => House.pet.petObject is not null, () =>
        {
            if (FindAll<PetSelection>() is [_, ..] pets) Tap(PickRandom(pets));
            Wait(.5f);
        });
    }

    protected void GoTo(RoomState room) =>
        RepeatUntil($"the pet is in the {room}".ToLowerInvariant(), () => House.rooms.currentRoomState == room, () =>
        {
            // There is no pet if an earlier touch has sent it away.
            if (House.pet.petObject is null) ChoosePet();
            var button = House.roomButtons.buttons[(int)room];
            if (House.IsBusy(BusyStates.Asleep)) WakeUp();
            else if (button.CanInteract && CanTouch(button)) Tap(button);
        });

    protected void WakeUp() => RepeatUntil("the pet is awake", () => !House.IsBusy(BusyStates.Asleep), () =>
    {
        var alarm = Require<AlarmClockBrick_PETS>();
        if (alarm.IsTouchable) Tap(alarm);
    });

    /// <summary>Fulfils the pet's wishes one by one, until one has been fulfilled in the given room.</summary>
    protected void GrantWishIn(RoomState room)
    {
        bool isDone = false;
        RepeatUntil($"it has got what it wanted in the {room}".ToLowerInvariant(), () => isDone,
            () => isDone = TryGrantWish(room), WishTimeout);
    }

    // Tries to grant the pet's current wish. Returns true only if the wish earned a heart in the given room.
    bool TryGrantWish(RoomState room)
    {
        if (House.IsBusy(BusyStates.Asleep)) WakeUp();
        if (!House.thoughtBubble.ThoughtBubbleVisible || House.thoughtBubble.CurrentThought is not { } wish) return false;
        var wishRoom = FindRoomWith(wish);
        GoTo(wishRoom);
        // The pet may have changed its wish in the meantime.
        if (House.thoughtBubble.CurrentThought != wish) return false;
        if (House.rooms.CurrentRoom!.GetBrick(wish) is not { IsTouchable: true } brick) return false;
        if (wishRoom == room) TakeScreenshot($"It would like: {wish}");
        return TapAndWaitForHeart(brick) && wishRoom == room;
    }

    RoomState FindRoomWith(Wish wish)
    {
        int index = Array.FindIndex(House.rooms.rooms, room => room.GetBrick(wish) is not null);
        return index >= 0 ? (RoomState)index : throw Failure($"No room has a brick for the wish {wish}.");
    }

    bool TapAndWaitForHeart(HouseBrick brick)
    {
        const float HeartTimeout = 3;
        const float Step = .1f;
        bool hasHeart = false;
        var hasHeardHeart = ListenFor("pets_hearts_get");
        Tap(brick);
        for (float seconds = 0; seconds < HeartTimeout && !hasHeart; seconds += Step)
        {
            Wait(Step);
            hasHeart = hasHeardHeart();
        }
        return hasHeart;
    }
}
