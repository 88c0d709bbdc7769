using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair.Tests;

public sealed class ScalesTests
{
    readonly PlaySession play;
    readonly WATW_SceneController fair;

    public ScalesTests()
    {
        MarketFairSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("MarketFair/Scales")).Wait(1);
        fair = WATW_SceneController.Instance;
        play.WaitUntil(() => fair.IsWeighing);
    }

    int WeightCount => fair.scale.GetAmountWeightBricksAttached();

    [Fact]
    public void Ten_weights_are_too_many_for_the_scale_and_all_of_them_can_be_used_again()
    {
        while (!fair.scale.IsBreakingBricks) AddWeight();
        play.WaitUntil(() => !fair.scale.IsBreakingBricks);
        Assert.Equal(1, WeightCount);

        play.Wait(1.5f);
        Assert.All(fair.brickRespawn.Bricks, static brick => Assert.True(brick.IsTouchable));
        AddWeight();
        Assert.Equal(2, WeightCount);
        play.WaitUntil(() => !fair.IsWeighing);
    }

    [Fact]
    public void A_stack_of_weights_stays_together_until_the_scale_shakes_it_off()
    {
        const int StackHeight = 3;
        while (WeightCount < StackHeight) AddWeight();
        var stack = fair.brickRespawn.Bricks.Where(static brick => brick.IsOnScale)
            .OrderBy(static brick => brick.Transform.Position.Y).ToList();
        stack[0].Object.Name = "Lowest";
        stack[2].Object.Name = "Uppermost";

        play.Drag("Lowest", stack[0].Transform.Position.Add(x: -1, y: -1.5f)).Wait(1);
        Assert.Equal(0, WeightCount);

        // The child fetches the whole stack of weights, and throws it back onto the scales.
        play.Tap("Uppermost").WaitUntil(() => fair.CurrentKid!.Held == stack[0]).WaitUntil(() => fair.CurrentKid!.IsTouchable);
        play.Tap(fair.CurrentKid!.Name).WaitUntil(() => WeightCount == StackHeight);

        while (!fair.scale.IsBreakingBricks) AddWeight();
        play.WaitUntil(() => !fair.scale.IsBreakingBricks);
        Assert.Equal(1, WeightCount);
    }

    [Fact]
    public void A_weight_can_be_dragged_onto_the_scale_right_after_a_tap()
    {
        play.WaitUntil(() => fair.brickRespawn.Waiting is { IsTouchable: true });
        var brick = fair.brickRespawn.Waiting!;
        brick.Object.Name = "Next weight";
        var place = fair.brickBuildingController.GetNextTapAttachpointAnchored(brick)!;

        play.Tap("Next weight").Drag("Next weight", place.Transform.Position).Wait(2);

        Assert.True(brick.IsOnScale);
    }

    [Fact]
    public void A_vegetable_dragged_off_the_scale_jumps_back()
    {
        var veggie = fair.CurrentVeggie!;
        play.Drag(veggie.Name, veggie.Transform.Position.Add(x: -2, y: -1)).Wait(1);
        Assert.True(veggie.IsAttached);
    }

    [Fact]
    public void The_player_is_not_invited_while_holding_a_weight()
    {
        play.WaitUntil(() => fair.brickRespawn.Waiting is { IsTouchable: true });
        int pointerId = play.Press(fair.brickRespawn.Waiting!.Name);
        play.Move(pointerId, Screen.Size * new Vector2(.6f, .3f));
        Assert.Throws<PlayException>(() => play.WaitUntil(IsPrompting, timeout: 2 * fair.timeOutPeriod));
        play.Release(pointerId).WaitUntil(IsPrompting);

        static bool IsPrompting() => Sound.IsPlaying(SFX.default_prompt);
    }

    static bool IsFree(WATW_KiroBrick brick) => brick is { IsTouchable: true, AttachPoint: not BuildAttachPoint };

    // Attaches a weight within a frame, so that the scales cannot register a balance in between.
    void AddWeight()
    {
        play.WaitUntil(() => fair.brickRespawn.Bricks.Any(IsFree));
        var brick = fair.brickRespawn.Bricks.First(IsFree);
        brick.JumpAndAttachTo(fair.brickBuildingController.GetNextTapAttachpointAnchored(brick)!);
        play.WaitUntil(() => brick.IsAttached);
    }
}
