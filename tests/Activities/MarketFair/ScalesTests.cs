using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair.Tests;

public sealed class ScalesTests
{
    readonly PlaySession play;
    readonly WATW_SceneController fair;

    public ScalesTests()
    {
        MarketFairSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("MarketFair/Scales")).Run(1);
        fair = WATW_SceneController.Instance;
        play.RunUntil(() => fair.IsWeighing);
    }

    int Count => fair.scale.GetAmountWeightBricksAttached();

    [Fact]
    public void Ten_weights_are_too_many_and_all_of_them_can_be_used_again()
    {
        while (!fair.scale.IsBreakingBricks) Add();
        play.RunUntil(() => !fair.scale.IsBreakingBricks);
        Assert.Equal(1, Count);
        play.Run(1.5f);
        Assert.All(fair.brickRespawn.Bricks, static brick => Assert.True(brick.IsTouchable));
        Add();
        Assert.Equal(2, Count);
        play.RunUntil(() => !fair.IsWeighing);
    }

    [Fact]
    public void A_stack_stays_together_until_it_is_shaken_off()
    {
        while (Count < 3) Add();
        var stack = fair.brickRespawn.Bricks.Where(static brick => brick.IsOnScale)
            .OrderBy(static brick => brick.Transform.Position.Y).ToList();
        (stack[0].Object.Name, stack[2].Object.Name) = ("Lowest", "Uppermost");
        play.Drag("Lowest", stack[0].Transform.Position.Add(x: -1, y: -1.5f)).Run(1);
        Assert.Equal(0, Count);
        play.Tap("Uppermost").RunUntil(() => fair.CurrentKid!.Held == stack[0]).RunUntil(() => fair.CurrentKid!.IsTouchable);
        play.Tap(fair.CurrentKid!.Name).RunUntil(() => Count == 3);
        while (!fair.scale.IsBreakingBricks) Add();
        play.RunUntil(() => !fair.scale.IsBreakingBricks);
        Assert.Equal(1, Count);
    }

    [Fact]
    public void A_weight_stands_where_a_finger_lets_it_go_also_if_that_is_quick_and_has_tapped_it_before()
    {
        play.RunUntil(() => fair.brickRespawn.Waiting is { IsTouchable: true });
        var brick = fair.brickRespawn.Waiting!;
        brick.Object.Name = "Next weight";
        play.Tap("Next weight")
            .Drag("Next weight", fair.brickBuildingController.GetNextTapAttachpointAnchored(brick)!.Transform.Position).Run(2);
        Assert.True(brick.IsOnScale);
    }

    [Fact]
    public void A_vegetable_that_is_taken_off_hops_back()
    {
        var veggie = fair.CurrentVeggie!;
        play.Drag(veggie.Name, veggie.Transform.Position.Add(x: -2, y: -1)).Run(1);
        Assert.True(veggie.IsAttached);
    }

    [Fact]
    public void Nobody_is_invited_with_a_weight_in_hand()
    {
        play.RunUntil(() => fair.brickRespawn.Waiting is { IsTouchable: true });
        int pointerId = play.Press(fair.brickRespawn.Waiting!.Name);
        play.Move(pointerId, Screen.Size * new Vector2(.6f, .3f));
        Assert.Throws<PlayException>(() => play.RunUntil(IsInviting, atMost: 2 * fair.timeOutPeriod));
        play.Release(pointerId).RunUntil(IsInviting);

        static bool IsInviting() => Sound.IsPlaying(SFX.default_prompt);
    }

    static bool IsFree(WATW_KiroBrick brick) => brick is { IsTouchable: true, AttachPoint: not BuildAttachPoint };

    // At once, so that there is no time to find both sides equal.
    void Add()
    {
        WATW_KiroBrick? brick = null;
        play.RunUntil(() => (brick = fair.brickRespawn.Bricks.FirstOrDefault(IsFree)) is not null);
        brick!.JumpAndAttachTo(fair.brickBuildingController.GetNextTapAttachpointAnchored(brick)!);
        play.RunUntil(() => brick.IsAttached);
    }
}
