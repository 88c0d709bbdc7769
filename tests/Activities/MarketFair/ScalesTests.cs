using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair.Tests;

public sealed class ScalesTests
{
    readonly PlaySession play;
    readonly WATW_SceneController controller;

    public ScalesTests()
    {
        MarketFairSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("MarketFair/Scales")).Wait(1);
        controller = WATW_SceneController.Instance;
        play.WaitUntil(() => controller.IsWeighing);
    }

    int WeightCount => controller.scale.GetAmountWeightBricksAttached();

    WATW_Tottle Child => controller.CurrentKid!;

    [Fact]
    public void An_overloaded_scale_drops_its_weights_and_all_of_them_can_be_used_again()
    {
        OverloadScale();
        Assert.Equal(1, WeightCount);

        play.Wait(1.5f);
        Assert.All(controller.brickRespawn.Bricks, static brick => Assert.True(brick.IsTouchable));
        AddWeight();
        Assert.Equal(2, WeightCount);
        play.WaitUntil(() => !controller.IsWeighing);
    }

    [Fact]
    public void The_needle_stays_at_the_end_of_the_dial_while_there_are_far_too_many_weights()
    {
        var needle = controller.scale.arrow;
        while (WeightCount < 3 * controller.CurrentVeggie!.brickSize) AddWeight();

        play.Wait(needle.animationTime + .1f);

        Assert.Equal(-needle.minZRotation, Angle.Difference(0, needle.arrow.LocalEulerAngles.Z), tolerance: 1);
    }

    [Fact]
    public void A_stack_of_weights_stays_together_until_the_scale_shakes_it_off()
    {
        const int StackHeight = 3;
        while (WeightCount < StackHeight) AddWeight();
        var stack = controller.brickRespawn.Bricks.Where(static brick => brick.IsOnScale)
            .OrderBy(static brick => brick.Transform.Position.Y).ToList();
        var lowest = stack[0];
        lowest.Object.Name = "Lowest";
        stack[^1].Object.Name = "Uppermost";

        play.Drag("Lowest", lowest.Transform.Position.Add(x: -1, y: -1.5f)).Wait(1);
        Assert.Equal(0, WeightCount);

        // The child fetches the whole stack of weights after a tap with a sliding finger, and throws it back onto the scales.
        var touchPoint = play.GetTouchPoint("Uppermost");
        play.Touch(touchPoint).MoveTo(touchPoint + new Vector2(15, 0), seconds: .1f).Lift();
        play.WaitUntil(() => Child.Held == lowest && Child.IsTouchable);
        play.Tap(Child.Name).WaitUntil(() => WeightCount == StackHeight);

        OverloadScale();
        Assert.Equal(1, WeightCount);
    }

    [Fact]
    public void A_weight_can_be_dragged_onto_the_scale_right_after_a_tap()
    {
        var brick = WaitForNextWeight();
        brick.Object.Name = "Next weight";
        var place = controller.brickBuildingController.GetNextTapAttachpointAnchored(brick)!;

        play.Tap("Next weight").Drag("Next weight", place.Transform.Position).Wait(2);

        Assert.True(brick.IsOnScale);
    }

    [Fact]
    public void A_vegetable_dragged_off_the_scale_jumps_back()
    {
        var veggie = controller.CurrentVeggie!;
        play.Drag(veggie.Name, veggie.Transform.Position.Add(x: -2, y: -1)).Wait(1);
        Assert.True(veggie.IsAttached);
    }

    [Fact]
    public void The_player_is_not_invited_while_holding_a_weight()
    {
        var finger = play.Touch(WaitForNextWeight().Name).MoveTo(Screen.Size * new Vector2(.6f, .3f));

        Assert.Throws<PlayException>(() => play.WaitUntil(IsPrompting, timeout: 2 * controller.timeOutPeriod));
        finger.Lift().WaitUntil(IsPrompting);

        static bool IsPrompting() => Sound.IsPlaying(SFX.default_prompt);
    }

    WATW_KiroBrick WaitForNextWeight()
    {
        play.WaitUntil(() => controller.brickRespawn.WaitingBrick is { IsTouchable: true });
        return controller.brickRespawn.WaitingBrick!;
    }

    /// <summary>Adds weights until the overloaded scales shake them off, and waits until the scales are still.</summary>
    void OverloadScale()
    {
        while (!controller.scale.IsBreakingBricks) AddWeight();
        play.WaitUntil(() => !controller.scale.IsBreakingBricks);
    }

    static bool IsFree(WATW_KiroBrick brick) => brick is { IsTouchable: true, AttachPoint: not BuildAttachPoint };

    // Attaches a weight within a single frame, so that the scales cannot register a balance in between.
    void AddWeight()
    {
        play.WaitUntil(() => controller.brickRespawn.Bricks.Any(IsFree));
        var brick = controller.brickRespawn.Bricks.First(IsFree);
        brick.JumpAndAttachTo(controller.brickBuildingController.GetNextTapAttachpointAnchored(brick)!);
        play.WaitUntil(() => brick.IsAttached);
    }
}
