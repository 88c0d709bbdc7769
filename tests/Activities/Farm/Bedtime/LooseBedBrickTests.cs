namespace Mobbi.Farm.Tests;

public sealed class LooseBedBrickTests
{
    readonly PlaySession play = FarmPlay.Open("Bedtime");
    readonly TimeForBedBuildController beds = TimeForBedSceneController.Instance!.buildController;

    [Fact]
    public void A_loose_brick_beyond_the_edge_of_a_resized_window_returns()
    {
        WaitForBricks();
        // In a narrow window, the camera moves back and shows more of the scene.
        Screen.Resize(width: 960, height: 720);
        play.Wait(1);
        Screen.Resize(width: 1680, height: 720);
        play.Wait(1);

        var brick = beds.ActiveBuild!.buildComponenets[0];
        float leftEdge = Camera.Main!.GetLeftEdge(brick.Transform.Position).X;
        brick.Transform.Position = brick.Transform.Position with { X = leftEdge - 1 };
        play.Wait(2);
        Assert.True(brick.Transform.Position.X > leftEdge);
        Screen.Resize(width: 1280, height: 720);
    }

    [Fact]
    public void A_brick_dropped_above_the_farmer_can_be_picked_up_again()
    {
        beds.tallBuilds = [beds.tallBuilds.First(static plan => plan.Name == "Tower")];
        beds.shortBuilds = beds.tallBuilds;
        WaitForBricks();

        var cone = beds.ActiveBuild!.buildComponenets[^1];
        var farmer = beds.sleepinngFarmer.Transform.Position;
        foreach (float height in (float[])[1.2f, 1.7f, 2.2f])
        {
            var dropPoint = Camera.Main!.ToScreen(farmer + height * Vector3.UnitY).AsVector2();
            play.Touch(play.TouchPointOf(cone)).MoveTo(dropPoint).Wait(1).Lift().Wait(4);
        }

        AssertTouchable(cone);
    }

    [Fact]
    public void A_tap_with_a_finger_that_slips_leaves_a_loose_brick_in_its_place()
    {
        WaitForBricks();
        var bed = beds.ActiveBuild!;
        var brick = bed.buildComponenets.First(brick => !bed.CorrectTapOption(brick));
        var position = brick.Transform.Position;
        var touchPoint = play.TouchPointOf(brick);

        play.Touch(touchPoint).MoveTo(touchPoint with { X = touchPoint.X + .02f * Screen.Height }, seconds: .1f).Lift().Wait(1);

        Assert.Equal(position.X, brick.Transform.Position.X, .1f);
        Assert.Equal(position.Z, brick.Transform.Position.Z, .1f);
    }

    void WaitForBricks() => play.WaitUntil(() => beds.ActiveBuild is { FullyExploded: true }, timeout: 60).Wait(2);

    void AssertTouchable(Component component) => Assert.Null(Record.Exception(() => play.TouchPointOf(component)));
}
