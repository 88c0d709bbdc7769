using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife.Tests;

/// <summary>
/// Automated playthrough of the bird house: builds until an egg arrives, drags the egg onto a brick or has it put on top, and clears
/// everything with the vacuum cleaner.
/// </summary>
sealed class BirdHouseRound() : Round("SpringChicks/BirdHouse")
{
    SceneController_TWET game = null!;

    BrickBuildingController_TWET Building => game.brickBuildingController;

    int Bricks => Building.AnchoredBricks.Count(static piece => piece is not (BasePlate or BuildComponentTottle));

    protected override void Play()
    {
        game = Require<SceneController_TWET>();
        WaitUntil("the child has shown how to build", () => game.humanTottle is { IsTouchable: true, IsBusy: false });
        Show("Somebody shows how");
        if (Bricks > 12) Clear();
        if (game.Birds.Count(static bird => bird.IsAlive()) < 8) Hatch(AnyOf(true, false));
        else Sing();
        Seat(AnyOf(All<Tottle_TWET>()));
        Clear();
        Show("The birds hop down");
    }

    void Hatch(bool byHand)
    {
        Until("an egg is here", () => game.CurrentEggBrick is { IsTouchable: true }, () =>
        {
            if (game.CurrentEggBrick is not null) Wait(.5f);
            else Build();
            Show("Brick by brick");
        });
        Show("An egg comes rolling");
        int birds = game.Birds.Count;
        Until("somebody hatches", () => game.Birds.Count > birds, () =>
        {
            if (game.CurrentEggBrick is not { } egg) Build();
            else if (!egg.IsTouchable || game.humanTottle.IsBusy) Wait(.4f);
            else if (!CanTouch(egg))
            {
                // If a figure covers the egg, the figure is dragged away.
                if (ObjectInFrontOf(egg)?.Get<Tottle_TWET>() is { } friend) Drag(friend, Target.OnScreen(AnyOf(.3f, .7f), .15f));
                else Clear();
            }
            else if (TopFor(egg) is not { } top) Build();
            else if (!byHand && (!egg.IsAttached || game.humanTottle.brickHoldPoint.IsOccupiedBy(egg.BrickBuildingProp))) Tap(egg);
            else if (CanSee(top)) Drag(egg, onto: top);
            else Clear();
            Wait(.5f);
            Show("Up it goes");
        });
        Reward("a bird sits on the house", () => game.Birds[^1].IsAttached);
        Wait(.7f);
        Show("Tweet!");
        if (CanTouch(game.Birds[^1])) Tap(game.Birds[^1]);
    }

    // Returns the highest attach point for an egg. Null if it is on the base plate, where eggs do not hatch.
    BuildAttachPoint? TopFor(EggBrick_TWET egg)
    {
        var top = Building.GetHighestAttachPoint(egg.BrickBuildingProp, egg.baseTypeID);
        return top?.GetInParents<BuildComponent>() is BasePlate ? null : top;
    }

    // Taps a bird, so that it sings. No more eggs appear when the house is full.
    void Sing()
    {
        var song = ListenFor("chick_chirping");
        Until("a bird sings", song, () =>
        {
            if (game.Birds.FirstOrDefault(bird => bird.IsAlive() && CanTouch(bird)) is { } bird) Tap(bird);
            else Clear();
        });
        Reward("the birds sing", song);
    }

    void Build()
    {
        if (All<WindowBrick_TWET>().Find(window => window is { IsAttached: true, shutter.isOpen: false } && CanTouch(window)) is { } window)
        {
            Tap(window);
            Wait(.6f);
            Show("Peekaboo");
        }
        var slots = All<BrickBuildingUIElement>().FindAll(slot => CanTouch(slot));
        if (slots.Count == 0)
        {
            // The bricks cannot be touched while the tray is closed or moving.
            if (game.brickBuildingDispenserController.IsCollapsed) Tap(game.brickBuildingDispenserController.arrowImage);
            Wait(1.2f);
            return;
        }
        var slot = AnyOf(slots);
        var piece = slot.prefabs[0].PrefabTransform.Require<BuildComponent>();
        var places = PlacesFor(piece);
        if (places.Count == 0) Clear();
        else Drag(slot, onto: AnyOf(places));
        Wait(.5f);
    }

    void Seat(Tottle_TWET friend)
    {
        if (PlacesFor(friend.Require<BuildComponent>()).Find(place => CanSee(place)) is not { } place || !CanTouch(friend)) return;
        Drag(friend, onto: place);
        Wait(1);
        Show("A seat with a view");
    }

    // Returns the free attach points for a piece. High ones are excluded, so that the house stays on the screen.
    List<BuildAttachPoint> PlacesFor(BuildComponent piece) =>
        [.. Building.AnchoredBricks.SelectMany(below => below.attachPointVariations)
            .Where(places => places.BaseTypeID == piece.baseTypeID).SelectMany(static places => places.BuildAttachPoints)
            .Where(static place => place.IsAvailable && place.Transform.Position.Y < 5)];

    void Clear()
    {
        Until("all bricks are cleared away", () => Bricks == 0, () =>
        {
            if (CanTouch("Vacuum")) Tap("Vacuum");
            Wait(1);
        });
        Wait(1);
    }
}
