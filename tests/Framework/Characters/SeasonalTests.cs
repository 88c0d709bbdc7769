/*
 * Checks a hopping garden rabbit and a bubbling puddle in play. The rabbit tests build a garden
 * with Rabbit, tap it through OnPointerClick and read the rabbit's position as game time passes.
 * The clips of the shared controller move nothing, so that position is the work of
 * Seasonal_3DRabbit. The puddle test taps a box and counts the children of the newest
 * PuddleBubbleController.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SeasonalTests
{
    static readonly AnimatorController rabbitController = new("Rabbit", new AnimatorLayer("All",
        AnimatorState.WhenTriggered("Hop", Clip.Once("Hop", .6f, static (_, _) => { })),
        AnimatorState.WhenTriggered("Eat", Clip.Once("Eat", 1, static (_, _) => { })),
        AnimatorState.WhenTriggered("ToIdle", Clip.Once("Idle", .1f, static (_, _) => { })),
        AnimatorState.Else(Clip.Loop("Idle", 1, static (_, _) => { }))))
    {
        Triggers = ["Hop", "Eat", "ToIdle"],
    };

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    static Seasonal_3DRabbit Rabbit(float range) => new SceneObject("Garden").Add<Seasonal_3DRabbit>(garden =>
    {
        garden.rabbit = garden.Object.AddChild("Rabbit").Transform;
        garden.rabbitAnimator = garden.rabbit.Object.Add<Animator>(animator => animator.Controller = rabbitController);
        garden.hoppingRange = new(range, range);
    });

    [Fact]
    public void However_often_it_is_tapped_it_goes_on_with_one_series_of_hops()
    {
        var garden = Rabbit(0);
        int hops = 0;
        // Counts from the start, including the hops caused by the taps, so the count has to go
        // back to 0 before the 90 seconds that are checked.
        garden.rabbitAnimator.StateEntered += state => hops += state.Name == "Hop" ? 1 : 0;
        play.Wait(.5f);
        for (int i = 0; i < 8; i++)
        {
            garden.OnPointerClick();
            play.Wait(.5f);
            Assert.InRange(garden.rabbit.Position.Y, 0, .5f);
        }
        play.Wait(3);
        Assert.Equal(0, garden.rabbit.Position.Y, 1e-4f);
        // Even a spot where it sits already is worth a hop; later ones come every 15 to 30 seconds.
        hops = 0;
        play.Wait(90);
        Assert.InRange(hops, 2, 12);
    }

    [Fact]
    public void It_hops_again_after_it_was_switched_off()
    {
        var garden = Rabbit(1);
        play.Wait(.5f);
        garden.OnPointerClick();
        // The garden has to be switched off in mid-air. Only then does a height of 0 after
        // switching it on show that the rabbit was put back on the ground.
        play.WaitUntil(() => garden.rabbit.Position.Y > .3f);
        garden.Object.IsActive = false;
        play.Wait(40);
        garden.Object.IsActive = true;
        play.Wait(.1f);
        Assert.Equal(0, garden.rabbit.Position.Y);
        // 12 seconds are less than the shortest pause of 15, so the hops have to start anew soon
        // after the garden is switched on.
        play.WaitUntil(() => garden.rabbit.Position.Y > .3f, atMost: 12);
    }

    [Fact]
    public void It_stays_on_its_line()
    {
        var garden = Rabbit(3);
        play.Wait(1);
        for (int i = 0; i < 10; i++)
        {
            garden.OnPointerClick();
            play.Wait(8);
            // It stops within a hop of where it wanted to go.
            Assert.InRange(garden.rabbit.Position.X, -3.9f, 3.9f);
            // The comparer adds up both deviations, so Y and Z share one tolerance: .006 on each
            // makes .012 and fails.
            Assert.Equal((0, 0), (garden.rabbit.Position.Y, garden.rabbit.Position.Z),
                (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < .01f);
        }
    }

    [Fact]
    public void A_puddle_lets_out_a_handful_of_bubbles_by_the_newest_controller()
    {
        var bubble = new SceneObject("Bubble", isActive: false);
        PuddleBubbleController Add(string name) => new SceneObject(name).Add<PuddleBubbleController>(
            controller => controller.bubbleEmmiter = controller.Object.Add<GameObjectParticleBurstEmitter>(
                emitter => emitter.particlePrefab = bubble));

        Add("Old");
        var controller = Add("New");
        FlatTestScene.AddBox("Puddle").Add<PuddleBubble>();
        play.Wait(.1f);
        Assert.Same(controller, PuddleBubbleController.Instance);
        for (int i = 0; i < 20; i++)
        {
            // Bubbles of earlier taps are still children of the controller, so only the difference
            // belongs to this tap.
            int before = controller.Transform.Children.Count;
            play.Tap("Puddle").Wait(3);
            Assert.InRange(controller.Transform.Children.Count - before, 8, 11);
        }
        controller.Object.DestroyNow();
        Assert.Null(PuddleBubbleController.Instance);
        // Instance is null by now, and the test fails if the tap throws.
        play.Tap("Puddle");
    }
}
