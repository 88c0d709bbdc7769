using Toybox.Toys.Building;
using Toybox.Toys.Household;

namespace Mobbi.HomeSweetHome.Tests;

/// <summary>
/// Automated playthrough of the garden: clears the beds, grows a carrot, builds a tower of numbers, puts a figure on it, and removes
/// everything with the vacuum cleaner.
/// </summary>
sealed class GardenRound() : Round("HomeSweetHome/Garden")
{
    // Indices of buttons in the brick menu.
    const int SeedButton = 0;
    const int CounterButton = 2;

    BrickBuilding building = null!;
    ZIRO_SceneController garden = null!;

    bool IsEmpty => building.AnchoredKiroBricks.Count + building.LooseBricks.Count == building.resetAvailableBrickCountTreshold;

    IEnumerable<Tottle_HH> Figures => garden.kids.Concat(garden.adults);

    ZIRO_SeedBrick? PlantedSeed => All<ZIRO_SeedBrick>().Find(seed => building.AnchoredKiroBricks.Contains(seed.Get<KiroBrick>()!));

    protected override void Play()
    {
        building = Require<BrickBuilding>();
        garden = Require<ZIRO_SceneController>();
        WaitUntil("the can is back", () => !garden.wateringCan.IsWateringAlone);
        ClearBeds();
        GrowCarrot();
        BuildTower();
        PutFigureOnTower();
        ClearBeds();
        Reward("the soil is free for something new", () => IsEmpty);
    }

    void ClearBeds()
    {
        Until("the vacuum has taken all", () => IsEmpty, () =>
        {
            if (building.resetButton!.IsInteractable) Tap(building.resetButton);
            Wait(.5f);
            Show("Up and away");
        });
        Wait(3);
        // Figures on the soil obstruct the bricks.
        Until("nobody stands on the soil", () => building.AnchoredHumanBricks.Count == 0, () =>
        {
            var figureOnSoil = Figures.FirstOrDefault(tottle => tottle.IsAttached && CanTouch(tottle));
            if (figureOnSoil is not null) Drag(figureOnSoil, Target.OnScreen(.42f, .08f));
            Wait(1);
        });
    }

    void GrowCarrot()
    {
        Until("a seed is in the soil", () => PlantedSeed is not null, () => DragFromMenu(SeedButton, peg: 2));
        Show("A seed");
        var besideSeed = Target.Beside(PlantedSeed!, 1.1f, 1.4f);
        Drag(garden.wateringCan, besideSeed, "it drinks", () => PlantedSeed is null or { IsSinking: true });
        Show("Water");
        Until("a carrot has grown", () => building.AnchoredKiroBricks.Exists(static brick => brick.Name == "Carrot"), () => { });
        Wait(.3f);
        Show("A carrot!");
    }

    void BuildTower()
    {
        // The tower is built beside the carrot.
        var carrot = building.AnchoredKiroBricks.Find(static brick => brick.Name == "Carrot")!.Transform;
        bool isCarrotLeft = carrot.Position.X < building.AnchoredKiroBricks[0].Transform.Position.X;
        int peg = isCarrotLeft ? 6 : 2;
        for (int i = 0; i < 3; i++)
        {
            int initialCount = building.AnchoredKiroBricks.Count;
            int layer = 1 + 3 * i;
            Until("a number stands on the tower", () => building.AnchoredKiroBricks.Count > initialCount,
                () => DragFromMenu(CounterButton, peg, layer));
        }
        Show("One, two, three");
        if (CanTouch(garden.wateringCan)) Tap(garden.wateringCan);
        Wait(3);
        Show("It goes round by itself");
        WaitUntil("the can is back", () => !garden.wateringCan.IsWateringAlone);
    }

    void PutFigureOnTower()
    {
        Until("somebody stands in the garden", () => building.AnchoredHumanBricks.Count > 0, () =>
        {
            var freePoints = building.TottleAttachPoints.Where(static attachPoint => attachPoint.IsAvailable).ToList();
            var idleFigures = Figures.Where(tottle => tottle.Object.IsActive && tottle.IsIdle && CanTouch(tottle)).ToList();
            if (idleFigures.Count > 0 && freePoints.Count > 0) Drag(AnyOf(idleFigures), AnyOf(freePoints));
            Wait(.5f);
        });
        Show("A good view");
    }

    // Drags a brick from the menu to the bed. The peg and the layer determine its position.
    void DragFromMenu(int buttonIndex, int peg, int layer = 1)
    {
        var soil = building.AnchoredKiroBricks[0].Transform.Position;
        Target target = soil + Grid.GetPosition(peg - 4, layer, 0) + new Vector3(0, .2f, 0);
        Drag(garden.menu.Buttons[buttonIndex], target.Named("the bed"));
        Wait(.8f);
    }
}
