using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife.Tests;

/// <summary>
/// Automated playthrough of the bird house: builds until an egg arrives, drags the egg onto a brick or makes the boy carry it to the top,
/// and clears everything with the vacuum cleaner.
/// </summary>
sealed class BirdHousePlaythrough() : Playthrough("SpringChicks/BirdHouse")
{
    SceneController_TWET game = null!;

    BrickBuildingController_TWET Building => game.brickBuildingController;

    int BrickCount => Building.AnchoredBricks.Count(static component => component is not (BasePlate or BuildComponentTottle));

    protected override void Play()
    {
        game = Require<SceneController_TWET>();
        WaitUntil("the child has shown how to build", () => game.humanTottle is { IsTouchable: true, IsBusy: false });
        TakeScreenshot("Somebody shows how");
        if (BrickCount > 12) Clear();
        if (game.Birds.Count(static bird => bird.IsAlive()) < 8) HatchEgg(byHand: PickRandom(true, false));
        else MakeBirdSing();
        SeatFigure(PickRandom(FindAll<Tottle_TWET>()));
        Clear();
        TakeScreenshot("The birds hop down");
    }

    /// <summary>Builds until an egg arrives, brings the egg to the top of the bird house, and waits until it hatches.</summary>
    /// <param name="byHand">True to drag the egg, false to tap it so that the boy carries it.</param>
    void HatchEgg(bool byHand)
    {
        WaitForEgg();
        int birdCount = game.Birds.Count;
        RepeatUntil("somebody hatches", () => game.Birds.Count > birdCount, () =>
        {
            if (game.CurrentEggBrick is { } egg) BringEggToTop(egg, byHand);
            else AddBrick();
            Wait(.5f);
            TakeScreenshot("Up it goes");
        });
        var hatchedBird = game.Birds[^1];
        WaitForReward("a bird sits on the house", () => hatchedBird.IsAttached);
        Wait(.7f);
        TakeScreenshot("Tweet!");
        if (CanTouch(hatchedBird)) Tap(hatchedBird);
    }

    void WaitForEgg()
    {
        RepeatUntil("an egg is here", () => game.CurrentEggBrick is { IsTouchable: true }, () =>
        {
            if (game.CurrentEggBrick is not null) Wait(.5f);
            else AddBrick();
            TakeScreenshot("Brick by brick");
        });
        TakeScreenshot("An egg comes rolling");
    }

    void BringEggToTop(EggBrick_TWET egg, bool byHand)
    {
        if (!egg.IsTouchable || game.humanTottle.IsBusy) Wait(.4f);
        else if (!CanTouch(egg)) Uncover(egg);
        else if (FindTopFor(egg) is { } top) BringEggTo(top, egg, byHand);
        else AddBrick();
    }

    void BringEggTo(BuildAttachPoint top, EggBrick_TWET egg, bool byHand)
    {
        bool canBoyCarry = !egg.IsAttached || game.humanTottle.brickHoldPoint.IsOccupiedBy(egg.BrickBuildingProp);
        if (!byHand && canBoyCarry) Tap(egg);
        else if (CanSee(top)) Drag(egg, onto: top);
        else Clear();
    }

    // Drags away a figure that covers an egg. If something else covers the egg, clears the bird house.
    void Uncover(EggBrick_TWET egg)
    {
        if (ObjectInFrontOf(egg)?.Get<Tottle_TWET>() is { } figure) Drag(figure, Target.OnScreen(PickRandom(.3f, .7f), .15f));
        else Clear();
    }

    // Returns the highest attach point for an egg, or null if only the base plate is free, where eggs do not hatch.
    BuildAttachPoint? FindTopFor(EggBrick_TWET egg)
    {
        var top = Building.GetHighestAttachPoint(egg.BrickBuildingProp, egg.baseTypeID);
        return top?.GetInParents<BuildComponent>() is BasePlate ? null : top;
    }

    // Taps a bird, so that it sings. Called when the bird house is full, so that no more eggs appear.
    void MakeBirdSing()
    {
        var song = ListenFor("chick_chirping");
        RepeatUntil("a bird sings", song, () =>
        {
            if (game.Birds.FirstOrDefault(bird => bird.IsAlive() && CanTouch(bird)) is { } bird) Tap(bird);
            else Clear();
        });
        WaitForReward("the birds sing", song);
    }

    void AddBrick()
    {
        TapShutWindow();
        var slots = FindAll<BrickBuildingUIElement>().FindAll(slot => CanTouch(slot));
        if (slots.Count == 0)
        {
            // The bricks cannot be touched while their tray is closed or moving.
            if (game.brickBuildingDispenserController.IsCollapsed) Tap(game.brickBuildingDispenserController.arrowImage);
            Wait(1.2f);
            return;
        }
        var slot = PickRandom(slots);
        var component = slot.prefabs[0].PrefabTransform.Require<BuildComponent>();
        var points = FindPointsFor(component);
        if (points.Count == 0) Clear();
        else Drag(slot, onto: PickRandom(points));
        Wait(.5f);
    }

    void TapShutWindow()
    {
        var windows = FindAll<WindowBrick_TWET>();
        var shutWindow = windows.Find(window => window is { IsAttached: true, shutter.isOpen: false } && CanTouch(window));
        if (shutWindow is null) return;
        Tap(shutWindow);
        Wait(.6f);
        TakeScreenshot("Peekaboo");
    }

    void SeatFigure(Tottle_TWET figure)
    {
        var point = FindPointsFor(figure.Require<BuildComponent>()).Find(point => CanSee(point));
        if (point is null || !CanTouch(figure)) return;
        Drag(figure, onto: point);
        Wait(1);
        TakeScreenshot("A seat with a view");
    }

    // Returns the free attach points for a brick or an egg. High attach points are excluded, so that the bird house stays on the screen.
    List<BuildAttachPoint> FindPointsFor(BuildComponent component)
    {
        var variations = Building.AnchoredBricks.SelectMany(brick => brick.attachPointVariations)
            .Where(variation => variation.BaseTypeID == component.baseTypeID);
        return [.. variations.SelectMany(static variation => variation.BuildAttachPoints)
            .Where(static point => point.IsAvailable && point.Transform.Position.Y < 5)];
    }

    void Clear()
    {
        RepeatUntil("all bricks are cleared away", () => BrickCount == 0, () =>
        {
            if (CanTouch("Vacuum")) Tap("Vacuum");
            Wait(1);
        });
        Wait(1);
    }
}
