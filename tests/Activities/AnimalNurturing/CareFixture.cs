namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Base class for tests of pet care. Each test starts in the house, with a cat as the pet.</summary>
public abstract class CareFixture
{
    protected readonly PlaySession play;

    protected CareFixture()
    {
        AnimalNurturingSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene(AnimalNurturingSet.SceneName)).Wait(1.5f);
        House.pet.SelectOption(PetType.Cat);
        // Waits until the pet has greeted the player and shows its first wish.
        play.Wait(4);
    }

    protected static SceneController_PETSMenu House => SceneController_PETSMenu.Instance;

    protected void ShowWish(Wish wish)
    {
        House.thoughtBubble.DisableThinking();
        House.thoughtBubble.ShowWish(wish);
        play.Wait(1.2f);
    }

    /// <summary>Fulfils a wish of the pet: opens the right room, and taps the matching brick.</summary>
    protected void TapBrickFor(Wish wish)
    {
        var brick = FindBrick(wish);
        var room = (RoomState)Array.FindIndex(House.rooms.rooms, room => room.room_bricks.Contains(brick));
        if (House.rooms.currentRoomState != room) House.rooms.ChangeState(room);
        play.Wait(.1f);
        TapBrick($"{wish}");
    }

    protected void TapBrick(string name) => play.Tap($"{name} brick");

    protected void WaitForNewWish() =>
        play.WaitUntil(() => House.thoughtBubble.ThoughtBubbleVisible && House.thoughtBubble.CurrentThought is not null, timeout: 12);

    protected static HouseBrick FindBrick(Wish wish) =>
        House.rooms.rooms.Select(room => room.GetBrick(wish)).First(static brick => brick is not null)!;
}
