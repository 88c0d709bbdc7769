using Toybox.Toys.Diving;

namespace Mobbi.UnderTheSea.Tests;

/// <summary>
/// Automated playthrough of the treasure hunt: boards the submarine, closes the lid, steers to every coin and to the shipwreck, and returns
/// to the pier above a new cave.
/// </summary>
sealed class TreasurePlaythrough() : Playthrough("UnderTheSea/Treasure")
{
    SubmarineActivityController hunt = null!;
    SubmarineController submarine = null!;
    CaveGenerator cave = null!;
    CaveMap map = null!;

    // Layout of the cave at the start of the dive.
    CaveLayout layout = null!;

    Vector3 SubmarinePosition => submarine.Transform.Position;

    protected override void Play()
    {
        hunt = Require<SubmarineActivityController>();
        submarine = Require<SubmarineController>();
        cave = hunt.caveGenerator;
        map = new(cave);
        Wait(3);
        if (!submarine.IsOnDive) SwimFromPier(hunt.pierPegs);
        layout = cave.Layout!;
        Dive();
        CollectAllCoins();
        WaitUntil("every coin shines in the panel", () => hunt.coinPanel.CoinIcons.All(icon => icon.Alpha == 1));
        RepeatUntil("it heads for the pier", () => !submarine.Interactable, () =>
            SteerTo(cave.GetPosition(default).Add(y: 5.5f), isBeyondTarget: true));
        WaitForReward("it has docked, over a new cave", () => !submarine.IsOnDive && cave.Layout != layout && hunt.CoinCount == 0);
    }

    void Dive()
    {
        RepeatUntil("it has dived", () => submarine.Interactable, () =>
        {
            layout = cave.Layout!;
            if (submarine.IsOnDive) return;
            Tap(submarine.Crew.Any() ? submarine.lid : FindAll<PassengerBoarding>().First(boarding => CanTouch(boarding)));
            Wait(2);
            if (submarine.IsOnDive) TakeScreenshot("Down it goes");
        });
        if (submarine.Crew.Cast<Animal>().Any(animal => animal.Transform.DistanceTo(animal.SnapPeg!.Transform) > .1f))
            throw Failure("A passenger is not in his seat.");
    }

    void CollectAllCoins()
    {
        const int CoinsInCave = 10;
        RepeatUntil("all ten coins are found", () => hunt.CoinCount == CoinsInCave, FetchNextCoin, timeout: 400);
    }

    void FetchNextCoin()
    {
        var coin = FindNearestCoin();
        SteerTo(coin.Transform.Position);
        if (coin.IsFound) TakeCoinScreenshots();
        bool isAtWreck = CellOf(SubmarinePosition) == layout.Cells[layout.WreckIndex];
        if (isAtWreck && FindAll<PirateShip>() is [{ IsSinking: false } wreck]) OpenChestBelowWreck(wreck);
    }

    Coin FindNearestCoin() => cave.Coins
        .Where(static coin => coin.IsAlive && !coin.IsFound)
        .MinBy(coin => FindPathTo(coin.Transform.Position).Count)!;

    void TakeCoinScreenshots()
    {
        if (hunt.CoinCount == 1)
        {
            Wait(.5f);
            TakeScreenshot("A coin is counted");
        }
        if (CellOf(SubmarinePosition) == layout.SubCave) TakeScreenshot("The lowest cave");
    }

    void OpenChestBelowWreck(PirateShip wreck)
    {
        Wait(1.5f);
        Hold(PickRandom<Component>(wreck, Require<Cannon>()), "the wreck capsizes", () => wreck.IsSinking);
        var chest = wreck.TreasureChest;
        RepeatUntil("the chest opens", () => chest.IsOpen, () => SteerTo(chest.Transform.Position));
        Wait(1.5f);
        TakeScreenshot("A goldfish");
    }

    void SwimFromPier(IEnumerable<BaseSnapPeg> pierPegs)
    {
        // Prefers the dog, because it shakes itself dry after a swim.
        var peg = pierPegs.Where(static peg => peg.AttachedItemAsAnimal is not null)
            .MaxBy(static peg => peg.AttachedItemAsAnimal is SubmarineDog);
        if (peg is null) return;
        var swimmer = peg.AttachedItemAsAnimal!;
        var pier = Target.Point(() => peg.Transform.Position.Add(y: .5f), "the pier");

        Drag(swimmer, onto: Target.Point(() => new(-3, .6f, -2.21f), "the water"));
        Wait(1.5f);
        TakeScreenshot("A swim first");
        if (swimmer is SubmarineDog) ShakeDry(swimmer, pier);
        Tap(swimmer);
        Wait(2.5f);
        bool changesItsMind = PickRandom(false, true);
        if (changesItsMind && swimmer.SnapPeg is SubmarineSnapPeg && CanTouch(swimmer)) Drag(swimmer, onto: pier);
    }

    void ShakeDry(Animal dog, Target pier)
    {
        Drag(dog, onto: pier);
        Wait(.7f);
        TakeScreenshot("And a good shake");
        Wait(1.5f);
    }

    // Steers the submarine towards a position for half a second, along the path through the cells of the cave.
    void SteerTo(Vector3 target, bool isBeyondTarget = false)
    {
        double endTime = Time.Now + .5f;
        Steer(Ahead(), Ahead, "the submarine has swum on", () => Time.Now > endTime || !submarine.Interactable);

        Target Ahead()
        {
            var direction = ((NextPosition() - SubmarinePosition) with { Z = 0 }).Normalized();
            return ((Target)(SubmarinePosition + direction * 3.5f)).Named("the submarine");
        }

        Vector3 NextPosition()
        {
            if (FindPathTo(target) is [_, var cell, ..]) return cave.GetPosition(cell);
            return isBeyondTarget ? target.Add(y: 9) : target;
        }
    }

    Cell CellOf(Vector3 position) => map.GetCell(position);

    List<Cell> FindPathTo(Vector3 goal) =>
        map.FindPath(CellOf(SubmarinePosition), CellOf(goal)) ?? throw Failure("The submarine has left the cave.");
}
