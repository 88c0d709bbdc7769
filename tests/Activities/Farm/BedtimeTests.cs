using Mobbi;
using Mobbi.Farm;

namespace Toybox.Activities.Tests;

public sealed class BedtimeTests
{
    [Fact]
    public void Every_bed_can_be_built_by_taps_alone_and_every_fifth_star_clears_the_sky()
    {
        var play = FarmPlay.Open("Bedtime");
        var bedtime = TimeForBedSceneController.Instance!;
        var beds = bedtime.buildController;
        BedPlan[] plans = [.. beds.shortBuilds, .. beds.tallBuilds];

        foreach (var (night, plan) in plans.Index())
        {
            var previousBed = beds.ActiveBuild;
            beds.shortBuilds = [plan];
            beds.tallBuilds = [plan];
            play.WaitUntil(() => beds.ActiveBuild != previousBed && beds.ActiveBuild!.FullyExploded, timeout: 60).Wait(2);
            Assert.Equal(night % 5, bedtime.stars.StarCount);

            var bed = beds.ActiveBuild!;
            TapBricksIntoPlace(play, bed);
            Assert.True(bed.IsBuildComplete, plan.Name);

            play.WaitUntil(() => bedtime.ActiveAnimal!.IsInBed).Tap(bed.buildDoor).WaitUntil(() => bedtime.IsInCelebrationSequence);
            if (night % 5 == 4) play.WaitUntil(() => Array.TrueForAll(bedtime.stars.stars, HasTrail));
        }

        static bool HasTrail(NightSkyStar star) => star.celebrationParticle is { IsActiveAndEnabled: true, Count: > 0 };
    }

    static void TapBricksIntoPlace(PlaySession play, TimeForBedBuildBlueprint bed)
    {
        for (int i = 0; i < bed.buildComponenets.Length; i++)
        {
            var nextBrick = bed.buildComponenets.First(brick => !brick.IsClicked && bed.CorrectTapOption(brick));
            play.Tap(nextBrick).Wait(2);
        }
    }

    [Fact]
    public void A_loose_brick_beyond_the_edge_of_a_resized_window_returns()
    {
        var play = FarmPlay.Open("Bedtime");
        var beds = TimeForBedSceneController.Instance!.buildController;
        play.WaitUntil(() => beds.ActiveBuild is { FullyExploded: true }, timeout: 60).Wait(2);
        // The camera is further away in a narrow window, from where it sees more.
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
    public void Tapping_a_misplaced_pillar_removes_it_only_if_it_is_in_the_way_of_the_bed()
    {
        var play = FarmPlay.Open("Bedtime");
        var beds = TimeForBedSceneController.Instance!.buildController;
        play.WaitUntil(() => beds.ActiveBuild is { FullyExploded: true }, timeout: 60).Wait(2);
        var bed = beds.ActiveBuild!;
        var mattress = bed.buildComponenets[0];
        var pillar = bed.buildComponenets[1];
        var position = bed.BrickPositions[0].Transform.Position;

        StandPillar(position);
        TapWithOthersHidden(pillar).Wait(2);
        Assert.False(pillar.IsClicked);

        StandPillar(position.Add(x: 4));
        TapWithOthersHidden(pillar).Wait(2);
        Assert.True(pillar is { IsClicked: true, IsLocked: false });

        TapWithOthersHidden(mattress).Wait(2);
        Assert.True(mattress.IsLocked);
        // The pillar is the next brick of the bed, and moves to its position without changing its size.
        TapWithOthersHidden(pillar).Wait(.1f);
        Assert.Equal(Vector3.One, pillar.Transform.LocalScale);
        play.Wait(2);
        Assert.True(pillar.IsLocked);

        void StandPillar(Vector3 point)
        {
            pillar.Rigidbody!.IsDynamic = false;
            pillar.Transform.SetPose(point.Add(y: .1f), Quaternion.Identity);
            pillar.SnapBrick();
            play.Wait(1);
            Assert.True(pillar is { IsClicked: true, IsLocked: false });
        }

        // Taps a brick of the bed. Hides the other loose bricks first, because they could cover it.
        PlaySession TapWithOthersHidden(FreeBuildKiroBrick target)
        {
            foreach (var brick in bed.buildComponenets) brick.Object.IsActive = brick == target || brick.IsClicked;
            return play.Tap(target);
        }
    }

    [Fact]
    public void A_brick_dropped_above_the_farmer_can_be_picked_up_again()
    {
        var play = FarmPlay.Open("Bedtime");
        var beds = TimeForBedSceneController.Instance!.buildController;
        beds.tallBuilds = [beds.tallBuilds.First(static plan => plan.Name == "Tower")];
        beds.shortBuilds = beds.tallBuilds;
        play.WaitUntil(() => beds.ActiveBuild is { FullyExploded: true }, timeout: 60).Wait(2);

        var cone = beds.ActiveBuild!.buildComponenets[^1];
        var farmer = beds.sleepinngFarmer.Transform.Position;
        foreach (float height in (float[])[1.2f, 1.7f, 2.2f])
        {
            var dropPoint = Camera.Main!.ToScreen(farmer + height * Vector3.UnitY).AsVector2();
            play.Touch(play.TouchPointOf(cone)).MoveTo(dropPoint).Wait(1).Lift().Wait(4);
        }

        AssertTouchable(cone);

        void AssertTouchable(Component component) => Assert.Null(Record.Exception(() => play.TouchPointOf(component)));
    }

    [Fact]
    public void Returning_to_the_bedtime_scene_before_sunrise_keeps_the_night()
    {
        var play = FarmPlay.Open("Barnyard");
        var sky = DayNightCycle.Instance!;
        Assert.True(sky.InTransitionDelay);

        play.Tap("Left arrow").Wait(8);

        Assert.True(TimeForBedSceneController.Instance!.IsCurrentScene);
        Assert.Equal((false, 1), (sky.InTransitionDelay, sky.Darkness));
    }

    [Fact]
    public void A_delivery_vehicle_unloads_each_item_at_its_own_position_and_drives_off()
    {
        var play = FarmPlay.Open("Bedtime");
        var tractor = TimeForBedSceneController.Instance!.tractor;
        var cart = tractor.Object.AddChild("Cart").Add<DeliveryVehicle>();
        cart.bucketSpawnPoint = cart.Object.AddChild("Body").Transform;
        cart.vehicle = cart.bucketSpawnPoint;
        cart.driveOnPoints = tractor.driveOnPoints;
        cart.driveOffPoints = tractor.driveOffPoints;
        tractor.vehicle.Object.IsActive = true;
        cart.SetDeliveryDriver(tractor.farmerDriver);
        cart.DeliveryFinshed += () => cart.SetDeliveringItems(false);
        Vector3[] positions = [new(-2, 0, 0), new(2, 0, 0)];
        Transform[] apples = [.. positions.Select(_ => tractor.Object.AddChild("Apple").Transform)];
        foreach (var (apple, position) in apples.Zip(positions))
        {
            cart.AddDeliveryItem(apple);
            cart.AddDeliveryPoints(position);
        }

        cart.RunCoroutine(cart.CallVehicleDriveOn());
        play.Wait(2.5f);

        Assert.Equal(positions, apples.Select(static apple => apple.Position).OrderBy(static position => position.X));
        play.WaitUntil(() => !cart.vehicle.Object.IsActive, timeout: 2);
    }
}
