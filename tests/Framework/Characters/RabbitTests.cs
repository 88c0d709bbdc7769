/*
 * Taps a garden through OnPointerClick and follows the height, position and hops of its rabbit
 * over game time. AddGardenWithRabbit builds the garden with a shared controller whose clips
 * animate nothing, so the movement that the tests measure comes from Seasonal_3DRabbit. Each test
 * lets the garden run for a moment before the first tap.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class RabbitTests
{
    static readonly AnimatorController rabbitController = new("Rabbit", new AnimatorLayer("All",
        AnimatorState.WhenTriggered("Hop", Clip.Once("Hop", seconds: .6f, static (_, _) => { })),
        AnimatorState.WhenTriggered("Eat", Clip.Once("Eat", seconds: 1, static (_, _) => { })),
        AnimatorState.WhenTriggered("ToIdle", Clip.Once("Idle", seconds: .1f, static (_, _) => { })),
        AnimatorState.Else(Clip.Loop("Idle", seconds: 1, static (_, _) => { }))))
    {
        Triggers = ["Hop", "Eat", "ToIdle"],
    };

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Rabbit_continues_a_single_series_of_hops_however_often_it_is_tapped()
    {
        var garden = AddGardenWithRabbit(hopDistance: 0);

        play.Wait(.5f);
        for (int i = 0; i < 8; i++)
        {
            // A tap every .5 seconds comes before a hop of .6 seconds is over, so hops that added
            // up would show as a height outside 0 to .5.
            garden.OnPointerClick();
            play.Wait(.5f);
            Assert.InRange(garden.rabbit.Position.Y, 0, .5f);
        }
        play.Wait(3);
        Assert.Equal(0, garden.rabbit.Position.Y, 1e-4f);

        // The rabbit hops even if it is already at its target. Further hops follow every 15 to 30 seconds.
        int hops = 0;
        garden.rabbitAnimator.StateEntered += state =>
        {
            if (state.Name == "Hop") hops++;
        };
        // With pauses of 15 to 30 seconds, 90 seconds hold about 3 to 6 of them. The range from 2
        // to 12 leaves room on both sides.
        play.Wait(90);
        Assert.InRange(hops, 2, 12);
    }

    [Fact]
    public void Rabbit_hops_again_after_it_was_deactivated()
    {
        var garden = AddGardenWithRabbit(hopDistance: 1);
        play.Wait(.5f);
        garden.OnPointerClick();
        play.WaitUntil(() => garden.rabbit.Position.Y > .3f);
        garden.Object.IsActive = false;
        // 40 seconds exceed the longest pause of 30, and the 12 seconds allowed below are less
        // than the shortest of 15. The rabbit therefore has to hop soon after it is active again,
        // without a usual pause first.
        play.Wait(40);
        garden.Object.IsActive = true;
        play.Wait(.1f);

        Assert.Equal(0, garden.rabbit.Position.Y);

        play.WaitUntil(() => garden.rabbit.Position.Y > .3f, timeout: 12);
    }

    [Fact]
    public void Rabbit_stays_on_its_line()
    {
        var garden = AddGardenWithRabbit(hopDistance: 3);
        play.Wait(1);
        for (int i = 0; i < 10; i++)
        {
            garden.OnPointerClick();
            play.Wait(8);
            // The rabbit stops within one hop of its target.
            Vector3 position = garden.rabbit.Position;
            // The limit is the hopDistance of 3 plus .9 for the last hop.
            Assert.InRange(position.X, -3.9f, 3.9f);
            Assert.True(MathF.Abs(position.Y) + MathF.Abs(position.Z) < .01f);
        }
    }

    static Seasonal_3DRabbit AddGardenWithRabbit(float hopDistance) => new SceneObject(name: "Garden").Add<Seasonal_3DRabbit>(garden =>
    {
        garden.rabbit = garden.Object.AddChild("Rabbit").Transform;
        garden.rabbitAnimator = garden.rabbit.Object.Add<Animator>(animator => animator.Controller = rabbitController);
        garden.hoppingRange = new(hopDistance, hopDistance);
    });
}
