namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>
/// Automated playthrough of the luggage sorting game: loads each suitcase into the cart of its colour, first without and then with a
/// mistake.
/// </summary>
sealed class LuggagePlaythrough() : AirplanePlaythrough("Luggage")
{
    LoadsOfLuggageController game = null!;

    LuggageCart[] Carts => game.luggageCarts[1..(game.CartCount + 1)];

    protected override void Play()
    {
        game = Require<LoadsOfLuggageController>();
        for (int tap = 0; tap < 4 && CanTouch(game.flag); tap++) Tap(game.flag);
        WaitForTrain();
        DragTrainToAndFro();
        SortLuggage(makesMistake: false);
        WaitForTrain();
        SortLuggage(makesMistake: true);
    }

    void WaitForTrain() => WaitUntil("the train stands in front of the belt", () =>
        game is { IsLevelComplete: false, ActiveTapCart: not null, luggageTruck.IsDriving: false });

    void DragTrainToAndFro()
    {
        var path = Enumerable.Range(0, 7).Select(static i => Target.OnScreen(i % 2 == 0 ? .7f : .3f, .2f));
        DragAlong(game.luggageCarts[1], [.. path], secondsPerTarget: .35f);
        TakeScreenshot("All this to and fro");
    }

    void SortLuggage(bool makesMistake)
    {
        bool tapsAnimals = PickRandom(false, true);
        bool mustDropPiece = makesMistake;
        RepeatUntil("all is loaded", () => game.IsLevelComplete, () =>
        {
            if (tapsAnimals && FindAnimal() is { } animal)
            {
                Tap(animal);
                Wait(1.4f);
            }
            else if (FindMatchingPiece() is { } piece)
            {
                if (mustDropPiece) DropOnFloor(piece);
                else Load(piece);
                mustDropPiece = false;
            }
        });
        Wait(1.7f);
        WaitForReward("fireworks, and the train leaves", () => game.luggageTruck.IsDriving || !game.IsLevelComplete);
    }

    AnimalLuggage? FindAnimal() => FindAll<AnimalLuggage>().Find(animal => animal.OnConveyorBelt() && CanTouch(animal));

    // Returns a piece of luggage within reach that belongs in one of the carts, or null.
    Luggage? FindMatchingPiece() => game.conveyorBelt.ActiveLuggage.Find(piece => piece.CheckIsInteractbale()
        && (piece.movement.IsTimeoutEnabled || piece.rigidBody.IsDynamic)
        && Carts.Any(cart => cart.ColorChoice == piece.colorChoice) && CanTouch(piece));

    void DropOnFloor(Luggage piece)
    {
        Drag(piece, onto: Target.OnScreen(.7f, .2f).Named("the floor"));
        Wait(2.6f);
        TakeScreenshot("What falls is fetched");
    }

    void Load(Luggage piece)
    {
        if (piece.colorChoice == game.TapCartColorChoice && PickRandom(true, false))
        {
            Tap(piece);
            return;
        }
        var cart = Carts.First(cart => cart.ColorChoice == piece.colorChoice);
        if (cart.cartSnapPeg is { AttachedItem: null } peg) DragOntoPeg(piece, peg);
    }
}
