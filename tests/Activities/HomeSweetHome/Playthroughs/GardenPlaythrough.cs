using Toybox.Toys.Building;
using Toybox.Toys.Household;

namespace Mobbi.HomeSweetHome.Tests;

/// <summary>
/// Automated playthrough of the garden: clears the beds, grows a carrot, builds a tower of numbers, puts a figure on it, and removes
/// everything with the vacuum cleaner.
/// </summary>
sealed class GardenPlaythrough() : Playthrough("HomeSweetHome/Garden")
{
    // Index of the seed in the brick menu.
    const int SeedButton = 0;
    const int CounterButton = 2;

    // Peg indices in the garden bed, from its left end. The carrot and the tower stand side by side on the left and the right peg.
    const int LeftPeg = 2;
    const int MiddlePeg = 4;
    const int RightPeg = 6;

    // Height of a counter, in layers of the grid.
    const int CounterLayers = 3;

    BrickBuilding building = null!;
    ZIRO_SceneController garden = null!;

    bool IsEmpty => building.AnchoredKiroBricks.Count + building.LooseBricks.Count == building.resetAvailableBrickCountTreshold;

    IEnumerable<Tottle_HH> Figures => garden.kids.Concat(garden.adults);

    ZIRO_SeedBrick? PlantedSeed => FindAll<ZIRO_SeedBrick>().Find(seed => building.AnchoredKiroBricks.Contains(seed.Get<KiroBrick>()!));

    KiroBrick? Carrot => building.AnchoredKiroBricks.Find(static brick => brick.Name == "Carrot");

    protected override void Play()
    {
        building = Require<BrickBuilding>();
        garden = Require<ZIRO_SceneController>();
        WaitUntil("the can is back", () => !garden.wateringCan.IsAutoWatering);
        ClearBeds();
        GrowCarrot();
        BuildTower();
        PutFigureOnTower();
        ClearBeds();
        WaitForReward("the soil is free for something new", () => IsEmpty);
    }

    void ClearBeds()
    {
        RepeatUntil("the vacuum has taken all", () => IsEmpty, () =>
        {
            if (building.resetButton!.IsInteractable) Tap(building.resetButton);
            Wait(.5f);
            TakeScreenshot("Up and away");
        });
        Wait(3);
        // Figures on the soil obstruct the bricks.
        RepeatUntil("nobody stands on the soil", () => building.AnchoredHumanBricks.Count == 0, () =>
        {
            var figureOnSoil = Figures.FirstOrDefault(tottle => tottle.IsAttached && CanTouch(tottle));
            if (figureOnSoil is not null) Drag(figureOnSoil, Target.OnScreen(.42f, .08f));
            Wait(1);
        });
    }

    void GrowCarrot()
    {
        RepeatUntil("a seed is in the soil", () => PlantedSeed is not null, () => DragFromMenu(SeedButton, LeftPeg));
        TakeScreenshot("A seed");
        var besideSeed = Target.Beside(PlantedSeed!, 1.1f, 1.4f);
        Drag(garden.wateringCan, besideSeed, "it drinks", () => PlantedSeed is null or { IsSinking: true });
        TakeScreenshot("Water");
        WaitUntil("a carrot has grown", () => Carrot is not null, LongTimeout);
        Wait(.3f);
        TakeScreenshot("A carrot!");
    }

    void BuildTower()
    {
        // The tower is built beside the carrot.
        bool isCarrotLeft = Carrot!.Transform.Position.X < building.AnchoredKiroBricks[0].Transform.Position.X;
        int peg = isCarrotLeft ? RightPeg : LeftPeg;
        for (int counter = 0; counter < 3; counter++)
        {
            int initialCount = building.AnchoredKiroBricks.Count;
            int layer = 1 + CounterLayers * counter;
            RepeatUntil("a number stands on the tower", () => building.AnchoredKiroBricks.Count > initialCount,
                () => DragFromMenu(CounterButton, peg, layer));
        }
        TakeScreenshot("One, two, three");
        if (CanTouch(garden.wateringCan)) Tap(garden.wateringCan);
        Wait(3);
        TakeScreenshot("It goes round by itself");
        WaitUntil("the can is back", () => !garden.wateringCan.IsAutoWatering);
    }

    void PutFigureOnTower()
    {
        RepeatUntil("somebody stands in the garden", () => building.AnchoredHumanBricks.Count > 0, () =>
        {
            var freePoints = building.TottleAttachPoints.Where(static attachPoint => attachPoint.IsAvailable).ToList();
            var idleFigures = Figures.Where(tottle => tottle.Object.IsActive && tottle.IsIdle && CanTouch(tottle)).ToList();
            if (idleFigures.Count > 0 && freePoints.Count > 0) Drag(PickRandom(idleFigures), PickRandom(freePoints));
            Wait(.5f);
        });
        TakeScreenshot("A good view");
    }

    // Drags a brick from the menu to the garden bed. The peg and the layer determine its position.
    void DragFromMenu(int buttonIndex, int peg, int layer = 1)
    {
        var soil = building.AnchoredKiroBricks[0].Transform.Position;
        Target target = soil + Grid.GetPosition(peg - MiddlePeg, layer, 0) + new Vector3(0, .2f, 0);
        Drag(garden.menu.Buttons[buttonIndex], target.Named("the bed"));
        Wait(.8f);
    }
}
