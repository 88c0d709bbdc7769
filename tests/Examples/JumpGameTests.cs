/*
 * Opens the jump scene, leaves it and enters it again in the constructor, and then checks food,
 * taps and the stool. As xUnit makes an instance for each test, each begins with a scene entered
 * twice.
 */
using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.WIP;

namespace Toybox.Examples.Tests;

/// <summary>Tests for the jump game after the player has left and re-entered the scene.</summary>
public sealed class JumpGameTests
{
    readonly PlaySession play;

    public JumpGameTests()
    {
        Examples.Register();
        play = PlaySession.Open("Examples/Figures/Jump").Wait(6);
        LeaveAndReturn();
    }

    [Fact]
    public void Only_one_food_respawns()
    {
        // Returns the only food, so that the one found after the wait must be new.
        Assert.Single(Scenes.FindAll<Food>()).Object.Destroy();
        play.Wait(11);

        Assert.Single(Scenes.FindAll<Food>());
    }

    [Fact]
    public void Taps_are_handled_once()
    {
        // Made before the taps, so that it is there when their lines are written.
        var log = new LogRecorder();

        TapBothPugs();

        Assert.Equal(2, log.Lines.Count(static line => line.Contains("was tapped")));
    }

    [Fact]
    public void First_tapped_pug_gets_the_stool()
    {
        TapBothPugs();

        var stool = TottleExampleSceneController.Instance!.stoolAttachPoint;
        Assert.Equal(play.Find<MobbiTottle>("Navigating pug"), stool.Attached);
    }

    /// <summary>
    /// The stool test depends on this order.
    /// </summary>
    void TapBothPugs() => play.Tap("Navigating pug").Wait(2).Tap("Steered pug").Wait(2);

    static void LeaveAndReturn()
    {
        var controller = TottleExampleSceneController.Instance!;
        controller.HandleTransitionAway();
        controller.HandleTransitionIn();
        controller.HandleTransitionInComplete();
    }
}
