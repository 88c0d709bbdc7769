using Toybox.Toys.Building;
using Toybox.Toys.Household;

namespace Mobbi.HomeSweetHome.Tests;

/// <summary>
/// Automated playthrough of the garden: clears the beds, grows a carrot, builds a tower of numbers, puts a figure on it, and removes
/// everything with the vacuum cleaner.
/// </summary>
sealed class GardenRound() : Round("HomeSweetHome/Garden")
{
    BrickBuilding building = null!;
    ZIRO_SceneController garden = null!;

    bool IsEmpty => building.AnchoredKiroBricks.Count + building.LooseBricks.Count == building.resetAvailableBrickCountTreshold;

    protected override void Play()
    {
        building = Require<BrickBuilding>();
        garden = Require<ZIRO_SceneController>();
        WaitUntil("the can is back", () => !garden.wateringCan.IsWateringAlone);
        Clear();
        GrowCarrot();
        BuildTower();
        Climb();
        Clear();
        Reward("the soil is free for something new", () => IsEmpty);
    }

    void Clear()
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
            if (garden.kids.Concat(garden.adults).FirstOrDefault(tottle => tottle.IsAttached && CanTouch(tottle)) is { } tottle)
                Drag(tottle, Target.OnScreen(.42f, .08f));
            Wait(1);
        });
    }

    void GrowCarrot()
    {
        Until("a seed is in the soil", () => Seed is not null, () => PullOut(0, peg: 2));
        Show("A seed");
        Drag(garden.wateringCan, Target.Beside(Seed!, 1.1f, 1.4f), "it drinks", () => Seed is null or { IsSinking: true });
        Show("Water");
        Until("a carrot has grown", () => building.AnchoredKiroBricks.Exists(static brick => brick.Name == "Carrot"), () => { });
        Wait(.3f);
        Show("A carrot!");
    }

    void BuildTower()
    {
        // The tower is built beside the carrot.
        var carrot = building.AnchoredKiroBricks.Find(static brick => brick.Name == "Carrot")!.Transform;
        bool isLeft = carrot.Position.X < building.AnchoredKiroBricks[0].Transform.Position.X;
        for (int i = 0; i < 3; i++)
        {
            int count = building.AnchoredKiroBricks.Count;
            Until("a number stands on the tower", () => building.AnchoredKiroBricks.Count > count,
                () => PullOut(2, peg: isLeft ? 6 : 2, layer: 1 + 3 * i));
        }
        Show("One, two, three");
        if (CanTouch(garden.wateringCan)) Tap(garden.wateringCan);
        Wait(3);
        Show("It goes round by itself");
        WaitUntil("the can is back", () => !garden.wateringCan.IsWateringAlone);
    }

    void Climb()
    {
        Until("somebody stands in the garden", () => building.AnchoredHumanBricks.Count > 0, () =>
        {
            var free = building.TottleAttachPoints.Where(static attachPoint => attachPoint.IsAvailable).ToList();
            var figures =
                garden.kids.Concat(garden.adults).Where(tottle => tottle.Object.IsActive && tottle.IsIdle && CanTouch(tottle)).ToList();
            if (figures.Count > 0 && free.Count > 0) Drag(AnyOf(figures), AnyOf(free));
            Wait(.5f);
        });
        Show("A good view");
    }

    ZIRO_SeedBrick? Seed => All<ZIRO_SeedBrick>().Find(seed => building.AnchoredKiroBricks.Contains(seed.Get<KiroBrick>()!));

    void PullOut(int menuIndex, int peg, int layer = 1)
    {
        var soil = building.AnchoredKiroBricks[0].Transform.Position;
        Target place = soil + Grid.GetPosition(peg - 4, layer, 0) + new Vector3(0, .2f, 0);
        Drag(garden.menu.Buttons[menuIndex], place.Named("the bed"));
        Wait(.8f);
    }
}
