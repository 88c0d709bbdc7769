/*
 * Plays four example scenes and checks what their objects do after taps, drags and waiting. The
 * constructor registers the examples, and xUnit makes a new instance for each test, so
 * registration comes before a scene is opened. Two tests send the jump scene through
 * LeaveAndReturn first, so that whatever a second entry sets up twice shows as a second food or a
 * doubled count.
 */
using Mobbi;
using Mobbi.Props;
using Mobbi.Test;
using Mobbi.Tottle;
using Mobbi.WIP;
using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Examples.Tests;

public sealed class BenchmarkTests
{
    public BenchmarkTests() => Examples.Register();

    [Fact]
    public void Only_one_food_respawns_after_returning_to_the_scene()
    {
        var play = PlaySession.Open("Examples/Figures/Jump").Wait(6);
        LeaveAndReturn();

        // Assert.Single also returns the one food, which is destroyed so that the wait covers its
        // replacement.
        Assert.Single(Scenes.FindAll<Food>()).Object.Destroy();
        play.Wait(11);

        Assert.Single(Scenes.FindAll<Food>());
    }

    [Fact]
    public void Taps_are_handled_once_after_returning_to_the_scene()
    {
        var play = PlaySession.Open("Examples/Figures/Jump").Wait(6);
        LeaveAndReturn();
        int tapCount = 0;
        Log.LineWritten += CountTaps;

        play.Tap("Navigating pug").Wait(2).Tap("Steered pug").Wait(2);

        // Unsubscribed before the asserts, because the event is static and would hold on to the
        // counter if one of them failed.
        Log.LineWritten -= CountTaps;
        Assert.Equal(2, tapCount);
        Assert.Equal(play.Find<MobbiTottle>("Navigating pug"), TottleExampleSceneController.Instance!.stoolAttachPoint.Attached);

        void CountTaps(Log.Line line)
        {
            if (line.Text.Contains("was tapped")) tapCount++;
        }
    }

    [Fact]
    public void Cook_carries_the_banana_between_the_stations()
    {
        var play = PlaySession.Open("Examples/Stations").Wait(1);
        var banana = play.Find("Banana").Transform;

        play.Tap("Right station").Wait(6);
        // Still at -5: the first walk moved nothing.
        Assert.Equal(-5, banana.Position.X, .01f);

        play.Tap("Left station").Wait(8);
        Assert.Same(play.Find<ComplexCharacter>("Cook").ItemHoldParent, banana.Parent);

        play.Tap("Right station").Wait(8);
        Assert.Equal(5, banana.Position.X, .01f);
    }

    [Fact]
    public void Figure_walks_on_after_a_drag()
    {
        var play = PlaySession.Open("Examples/Steering").Wait(1).Tap("Follow path");
        play.Drag("Kid 1", new Vector3(0, 4, 0)).Wait(4);
        var kid = play.Find<SteeredKid>("Kid 1").Transform;
        var landingPosition = kid.Position;

        play.Wait(1);

        Assert.True(Vector3.Distance(landingPosition, kid.Position) > 1);
    }

    [Fact]
    public void Loose_brick_snaps_to_another_one()
    {
        var play = PlaySession.Open("Examples/Loose bricks").Wait(1);

        play.Drag("Brick 2", new Vector3(0, 1.2f, 0), holdSeconds: .5f).Wait(1);

        Assert.True(play.Find<BuildComponent>("Brick 2").IsAnchored);
    }

    /// <summary>
    /// Needs an open scene, as the controller is taken from its Instance. No time runs between the
    /// three handlers.
    /// </summary>
    static void LeaveAndReturn()
    {
        var controller = TottleExampleSceneController.Instance!;
        controller.HandleTransitionAway();
        controller.HandleTransitionIn();
        controller.HandleTransitionInComplete();
    }
}
