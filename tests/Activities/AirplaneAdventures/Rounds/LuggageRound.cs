namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>
/// Automated playthrough of the luggage sorting game: loads each suitcase into the cart of its colour, first without and then with a
/// mistake.
/// </summary>
sealed class LuggageRound() : AirplaneRound("Luggage")
{
    protected override void Play()
    {
        var game = Require<LoadsOfLuggageController>();
        for (int tap = 0; tap < 4 && CanTouch(game.flag); tap++) Tap(game.flag);
        Sort(game, makesMistake: false);
        Sort(game, makesMistake: true);
    }

    void Sort(LoadsOfLuggageController game, bool makesMistake)
    {
        WaitUntil("the train stands in front of the belt", () =>
            game is { IsLevelComplete: false, ActiveTapCart: not null, luggageTruck.IsDriving: false });
        if (!makesMistake)
        {
            DragAlong(game.luggageCarts[1],
                [.. from i in Enumerable.Range(0, 7) select Target.OnScreen(i % 2 == 0 ? .7f : .3f, .2f)], secondsEach: .35f);
            Show("All this to and fro");
        }
        bool hasMadeMistake = !makesMistake;
        bool leavesAnimals = AnyOf(true, false);
        Until("all is loaded", () => game.IsLevelComplete, () =>
        {
            if (!leavesAnimals && All<AnimalLuggage>().Find(luggage => luggage.OnConveyorBelt() && CanTouch(luggage)) is { } stowaway)
            {
                Tap(stowaway);
                Wait(1.4f);
                return;
            }
            var carts = game.luggageCarts[1..(game.CartCount + 1)];
            var piece = game.conveyorBelt.ActiveLuggage.Find(luggage => luggage.CheckIsInteractbale()
                && (luggage.movement.IsTimeoutEnabled || luggage.rigidBody.IsDynamic)
                && carts.Any(cart => cart.ColorChoice == luggage.colorChoice) && CanTouch(luggage));
            if (piece is null) return;
            if (!hasMadeMistake)
            {
                hasMadeMistake = true;
                Drag(piece, onto: Target.OnScreen(.7f, .2f).Named("the floor"));
                Wait(2.6f);
                Show("What falls is fetched");
            }
            else if (piece.colorChoice == game.TapCartColorChoice && AnyOf(true, false)) Tap(piece);
            else if (carts.First(cart => cart.ColorChoice == piece.colorChoice).cartSnapPeg is { AttachedItem: null } peg) Put(piece, peg);
        });
        Wait(1.7f);
        Reward("fireworks, and the train leaves", () => game.luggageTruck.IsDriving || !game.IsLevelComplete);
    }
}
