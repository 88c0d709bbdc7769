using static Mobbi.ConstructionSite.DiggerArm;

namespace Mobbi.ConstructionSite.Tests;

public sealed class DigTests
{
    readonly PlaySession play;
    readonly DigItController controller;
    readonly DiggerArm arm;

    // Opens the digger scene, and picks up the first boulder with the digger.
    public DigTests()
    {
        (play, controller) = TestScene.Open<DigItController>("Dig");
        arm = controller.diggerArm;
        play.WaitUntil(() => controller.TruckReady && controller.IsDigReady)
            .Tap("Hole").WaitUntil(() => arm.DigState == DiggingState.DropWaiting);
    }

    [Fact]
    public void A_boulder_dropped_while_the_truck_leaves_is_kept_for_the_next_truck()
    {
        controller.NewTruck();
        play.Tap("Truck bed").WaitUntil(() => controller.TruckReady);
        Assert.True(arm.IsHoldingBoulder);
        play.Tap("Truck bed").WaitUntil(() => arm.claw.BoulderCount == 1, timeout: 5);
    }

    [Fact]
    public void Rapid_drags_over_the_truck_drop_the_boulder_only_once()
    {
        for (int i = 0; i < 2; i++)
        {
            play.Touch("Digger body").MoveTo(Screen.Size * new Vector2(.3f, .6f), seconds: .05f)
                .MoveTo(Screen.Size * new Vector2(.85f, .6f), seconds: .03f).Wait(.03f).Lift();
            Assert.True(arm.claw.IsDropping);
        }
        play.Wait(2);

        Assert.Equal(1, arm.claw.BoulderCount);
    }

    [Fact]
    public void Rubble_buries_a_boulder_in_the_hole_but_not_in_the_truck()
    {
        DropBoulderIntoTruck();
        while (!arm.hole.IsFull())
        {
            arm.jackHammer.JackHammerSpawn();
            play.WaitUntil(() => controller.IsDigReady);
        }
        play.Wait(2);

        var boulder = Assert.Single(controller.Object.Scene.FindAll<DigItBoulder>());
        Assert.True(boulder.Transform.IsDescendantOf(controller.ActiveTruck!.container));
    }

    [Fact]
    public void A_second_finger_on_the_digger_does_not_end_a_drag()
    {
        var finger = play.Touch("Digger body").MoveTo(Screen.Size * new Vector2(.3f, .6f));

        play.Tap("Digger body").Wait(.1f);
        finger.MoveTo(Screen.Size * new Vector2(.85f, .6f));

        Assert.True(arm.claw.IsDropping);
    }

    [Fact]
    public void Taps_dig_again_after_a_drag_that_ended_while_a_find_was_on_its_way()
    {
        DropBoulderIntoTruck();
        controller.IsMiscObjectGone = false;
        play.Drag("Digger body", arm.Transform.Position + new Vector3(-2, 3, -2));
        controller.IsMiscObjectGone = true;
        play.Tap("Hole").WaitUntil(() => arm.hole.State == DigHole.HoleState.Second, timeout: 4);
    }

    [Fact]
    public void The_arm_moves_aside_while_a_find_is_fetched_and_then_returns()
    {
        DropBoulderIntoTruck();
        controller.SpawnObject();
        play.WaitUntil(() => !arm.IsInteractive).WaitUntil(() => controller.IsMiscObjectGone);
        Assert.NotEqual(DiggerPose.Digging, arm.rig.Pose);
        play.Wait(3);
        Assert.Equal(DiggerPose.Digging, arm.rig.Pose);
    }

    [Fact]
    public void The_driver_cheers_for_a_full_truck_when_the_arm_no_longer_hides_her()
    {
        FillTruck();

        play.WaitUntil(() => arm.diggerDriver.animator.IsInState("Cheer"), timeout: 3);

        Assert.Equal(DiggerPose.Digging, arm.rig.Pose);
    }

    void FillTruck()
    {
        while (controller.TruckReady)
        {
            if (arm.DigState == DiggingState.DropWaiting) play.Tap("Truck bed");
            else if (arm.hole.State == DigHole.HoleState.Empty && !arm.jackHammer.BoulderSpawned) arm.jackHammer.JackHammerSpawn();
            else play.Tap("Hole");
            play.Wait(.5f);
        }
    }

    [Fact]
    public void The_driver_of_the_parked_truck_shows_his_face()
    {
        var driver = controller.ActiveTruck!.animator.Transform;
        var toCamera = (Camera.Main!.Transform.Position - driver.Position).Normalized();
        Assert.True(Vector3.Dot(driver.Forward, toCamera) > .3f);
    }

    void DropBoulderIntoTruck() => play.Tap("Truck bed").WaitUntil(() => arm.claw.BoulderCount == 1);
}
