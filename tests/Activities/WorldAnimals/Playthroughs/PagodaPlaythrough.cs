namespace Mobbi.WorldAnimals.Tests;

/// <summary>
/// Automated playthrough of the pairs game in the pagoda: finds all pairs behind the doors, starts the next game with the gong, and makes
/// all stars spin.
/// </summary>
sealed class PagodaPlaythrough() : Playthrough("WorldAnimals/Pagoda")
{
    MatchingPairGameController game = null!;

    protected override void Play()
    {
        game = Require<MatchingPairGameController>();
        if (game.IsAllDoorMatched()) StartNewGame();
        RepeatUntil("all pairs are found", game.IsAllDoorMatched, OpenDoor);
        Wait(3.5f);
        WaitForReward("fireworks", () => FindAll<ParticleSystem>().Exists(static sparks => sparks.Name == "Firework"));
        StartNewGame();

        var stars = Require<StarController>();
        var haveWhirled = Watch(() => stars.IsGroupSpinning);
        RepeatUntil("all stars whirl", haveWhirled, () => Tap(PickRandom(FindAll<StarTwinkle>())));
        TakeScreenshot("All stars whirl");
    }

    void StartNewGame()
    {
        RepeatUntil("the doors are shut", () => !game.UserStartedGame(), () =>
        {
            ClearWayTo(game.gong);
            Tap(game.gong);
            Wait(.5f);
            TakeScreenshot("The gong begins a new game");
            Wait(5);
        });
    }

    void OpenDoor()
    {
        var next = ChooseDoor();
        ClearWayTo(next);
        Tap(next);
        Wait(.9f);
        if (game.DoorToMatch is null) TakeScreenshot(next.IsMatched ? "A pair" : "No pair");
    }

    /// <summary>
    /// Returns a closed door whose animal matches one that the player has already seen. If there is none, returns any door that has not
    /// been opened yet.
    /// </summary>
    PagodaDoor ChooseDoor()
    {
        PagodaDoor[] closedDoors = [.. game.pagodaDoors.Where(static door => !door.IsOpen)];
        var partner = game.DoorToMatch is { MatchingGameProp: { } animal } firstDoor
            ? Array.Find(closedDoors, door => door != firstDoor && HasSameKind(door, animal))
            : Array.Find(closedDoors, IsPartnerKnown);
        var unseenDoor = Array.Find(closedDoors, static door => door.MatchingGameProp is null);
        return partner ?? unseenDoor ?? closedDoors[0];
    }

    bool IsPartnerKnown(PagodaDoor door) =>
        door.MatchingGameProp is { } animal && Array.Exists(game.pagodaDoors, other => other != door && HasSameKind(other, animal));

    static bool HasSameKind(PagodaDoor door, MatchingGameProp animal) =>
        door.MatchingGameProp?.GetMatchingIndex() == animal.GetMatchingIndex();

    /// <summary>Drags away an animal that covers a component.</summary>
    void ClearWayTo(Component component)
    {
        if (!CanTouch(component) && ObjectInFrontOf(component)?.Get<Animal>() is { } animal)
            Drag(animal, onto: Target.OnScreen(.82f, .12f));
    }
}
