using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair.Tests;

/// <summary>
/// Automated playthrough of the scales: balances them with weights that the player drags or the kid throws, and waits for the prize.
/// </summary>
sealed class ScalesPlaythrough() : Playthrough("MarketFair/Scales")
{
    WATW_SceneController controller = null!;

    int WeightCount => controller.scale.GetAmountWeightBricksAttached();

    bool IsBalanced => controller.CurrentVeggie is { } veggie && WeightCount == veggie.brickSize;

    // Whether the child is holding the prize.
    bool HasChildPrize => controller.CurrentKid?.Held is not (null or WATW_KiroBrick);

    // Weights on the scales, from bottom to top.
    IEnumerable<WATW_KiroBrick> Stack =>
        Weights.FindAll(static brick => brick.AttachPoint is BuildAttachPoint).OrderBy(static brick => brick.Transform.Position.Y);

    List<WATW_KiroBrick> Weights => FindAll<WATW_KiroBrick>().FindAll(static brick => brick is not WATW_VeggieBrick);

    protected override void Play()
    {
        controller = Require<WATW_SceneController>();
        WaitUntil("somebody has brought a vegetable",
            () => controller.IsWeighing && controller.CurrentVeggie is { IsAttached: true }, timeout: 60);
        Wait(1);
        TakeScreenshot("What does it weigh?");
        BalanceScale();
        WaitUntil("there is a prize", () => HasChildPrize);
        Wait(.4f);
        TakeScreenshot("And a prize");
        WaitUntil("the next one comes", () => controller.IsWeighing, timeout: 60);
    }

    void BalanceScale()
    {
        var cheers = ListenFor(SFX.mf_kids_cheer);
        RepeatUntil("both sides weigh the same", () => !controller.IsWeighing && IsBalanced, () =>
        {
            ChangeWeights();
            TakeScreenshot("One more");
        });
        WaitForReward("the judges cheer", cheers);
        TakeScreenshot("In balance");
    }

    // Adds or removes a weight. If the scales are balanced or cannot be used, waits instead.
    void ChangeWeights()
    {
        bool canChange = controller.IsWeighing && !controller.scale.IsBreakingBricks && !IsBalanced;
        if (!canChange || controller.CurrentVeggie is not { } veggie)
        {
            Wait(.5f);
            return;
        }
        if (WeightCount > veggie.brickSize) Drag(Stack.Last(), Target.OnScreen(.6f, .1f));
        else AddWeight();
    }

    void AddWeight()
    {
        if (controller.CurrentKid is { IsBusy: true }) Wait(.4f);
        else if (controller.CurrentKid is { Held: WATW_KiroBrick } kid) Tap(kid);
        else if (Weights.Find(brick => !Stack.Contains(brick) && CanTouch(brick)) is { } brick) PlaceWeight(brick);
        Wait(.6f);
    }

    void PlaceWeight(WATW_KiroBrick brick)
    {
        if (PickRandom(true, false)) Tap(brick);
        else if (controller.brickBuildingController.GetNextTapAttachpointAnchored(brick) is { } place) Drag(brick, onto: place);
    }
}
