using static Mobbi.TrainSetGo.Tests.TrainRide;
using static Mobbi.TrainSetGo.Tests.YardBuilding;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>
/// Automated playthrough of the train yard: builds an engine and two carriages with bricks from the shelf, and finishes the train.
/// </summary>
sealed class YardPlaythrough() : StationPlaythrough<SceneController_MKTR>("Yard")
{
    protected override void Play()
    {
        if (!Train.IsBuildMode) Tap("Open shelf");
        WaitUntil("the shelf is down", () => Station.brickBuildingUI!.IsShown);
        Wait(1);
        RepeatUntil("the train is bare", () => BuiltBricks.Count == 0, () =>
        {
            Tap("Clear all");
            Wait(2);
        });

        Build("Boilers", cart: 0, x: .8f, y: 1.4f);
        TakeScreenshot("The first brick calls a carriage");
        Build("Chimneys", cart: 0, x: 1.6f, y: 2.4f);
        Build("Carriages", cart: 1, x: 0, y: DeckHeight);
        Build(PickRandom("Cargo", "Numbers"), cart: 2, x: 0, y: DeckHeight);
        TakeScreenshot("The whole train");

        Tap("Done");
        WaitForReward("the train is ready to go", () => MainScene.IsDrivingInterfaceShown && !Train.IsBuildMode);
    }

    void Build(string slot, int cart, float x, float y)
    {
        WaitUntil($"cart {cart + 1} has come", () => Train.cartAmount > cart);
        int countBefore = BuiltBricks.Count;
        bool hasTried = false;
        RepeatUntil($"one of the {slot.ToLowerInvariant()} is on", () => BuiltBricks.Count > countBefore, () =>
        {
            if (hasTried) ClearWay(cart, x);
            hasTried = true;
            Drag(slot, onto: Target.Point(() => GetPointOnCart(cart, x, y), $"cart {cart + 1}"));
            Wait(TrainController_TSG.CartMoveSpeed);
        }, timeout: 30);
    }

    // Drags away a rider who sits where a brick belongs.
    void ClearWay(int cart, float x)
    {
        if (Train.tottlesOnTrain.Find(IsInTheWay) is { } rider) Drag(rider, onto: Target.OnScreen(.6f, .15f));

        bool IsInTheWay(Component rider) => CanTouch(rider) && Vector3.Distance(rider.Transform.Position, GetPointOnCart(cart, x)) < 2;
    }
}
