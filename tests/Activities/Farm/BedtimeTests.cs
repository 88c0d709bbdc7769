using Mobbi;
using Mobbi.Farm;

namespace Toybox.Activities.Tests;

public sealed class BedtimeTests
{
    [Fact]
    public void Every_bed_is_finished_by_taps_alone_and_every_fifth_star_clears_the_sky()
    {
        var play = FarmPlay.Open("Bedtime");
        var bedtime = TimeForBedSceneController.Instance!;
        var beds = bedtime.buildController;
        BedPlan[] plans = [.. beds.shortBuilds, .. beds.tallBuilds];

        foreach (var (night, plan) in plans.Index())
        {
            var old = beds.ActiveBuild;
            beds.shortBuilds = [plan];
            beds.tallBuilds = [plan];
            play.RunUntil(() => beds.ActiveBuild != old && beds.ActiveBuild!.FullyExploded, atMost: 60).Run(2);
            Assert.Equal(night % 5, bedtime.stars.StarCount);

            var bed = beds.ActiveBuild!;
            foreach (var brick in bed.buildComponenets)
                play.Tap(bed.buildComponenets.First(one => !one.IsClicked && bed.CorrectTapOption(one))).Run(2);
            Assert.True(bed.IsBuildComplete, plan.Name);

            play.RunUntil(() => bedtime.ActiveAnimal!.IsInBed).Tap(bed.buildDoor).RunUntil(() => bedtime.IsInCelebrationSequence);
            if (night % 5 == 4) play.RunUntil(() => Array.TrueForAll(bedtime.stars.nightSkyStarCollectables, HasTrail));
        }

        static bool HasTrail(NightSkyStar star) => star.celebrationParticle is { IsActiveAndEnabled: true, Count: > 0 };
    }

    [Fact]
    public void A_pillar_comes_off_at_a_tap_only_where_the_bed_belongs()
    {
        var play = FarmPlay.Open("Bedtime");
        var beds = TimeForBedSceneController.Instance!.buildController;
        play.RunUntil(() => beds.ActiveBuild is { FullyExploded: true }, atMost: 60).Run(2);
        var bed = beds.ActiveBuild!;
        var mattress = bed.buildComponenets[0];
        var pillar = bed.buildComponenets[1];
        var position = bed.BrickPositions[0].Transform.Position;
        Stand(position);
        Tap(pillar).Run(2);
        Assert.False(pillar.IsClicked);

        Stand(position.Add(x: 4));
        Tap(pillar).Run(2);
        Assert.True(pillar is { IsClicked: true, IsLocked: false });

        Tap(mattress).Run(2);
        Assert.True(mattress.IsLocked);
        // Now it is its turn, and it flies to its place as it is.
        Tap(pillar).Run(.1f);
        Assert.Equal(Vector3.One, pillar.Transform.LocalScale);
        play.Run(2);
        Assert.True(pillar.IsLocked);

        void Stand(Vector3 point)
        {
            pillar.Rigidbody!.IsDynamic = false;
            pillar.Transform.SetPose(point.Add(y: .1f), Quaternion.Identity);
            pillar.SnapBrick();
            play.Run(1);
            Assert.True(pillar is { IsClicked: true, IsLocked: false });
        }

        // What lies before it would take the tap.
        PlaySession Tap(FreeBuildKiroBrick one)
        {
            foreach (var brick in bed.buildComponenets) brick.Object.IsActive = brick == one || brick.IsClicked;
            return play.Tap(one);
        }
    }

    [Fact]
    public void A_brick_that_is_let_go_over_the_farmer_can_be_taken_up_again()
    {
        var play = FarmPlay.Open("Bedtime");
        var beds = TimeForBedSceneController.Instance!.buildController;
        beds.tallBuilds = [beds.tallBuilds.First(static plan => plan.Name == "Tower")];
        beds.shortBuilds = beds.tallBuilds;
        play.RunUntil(() => beds.ActiveBuild is { FullyExploded: true }, atMost: 60).Run(2);

        var cone = beds.ActiveBuild!.buildComponenets[^1];
        var farmer = beds.sleepinngFarmer.Transform.Position;
        foreach (float height in (float[])[1.2f, 1.7f, 2.2f])
        {
            int pointerId = play.Press(play.TouchPointOf(cone));
            play.Move(pointerId, Camera.Main!.ToScreen(farmer + height * Vector3.UnitY).AsVector2()).Run(1).Release(pointerId).Run(4);
        }
        play.TouchPointOf(cone);
    }

    [Fact]
    public void A_plain_vehicle_throws_each_thing_to_a_place_of_its_own_and_drives_off()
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
        Vector3[] places = [new(-2, 0, 0), new(2, 0, 0)];
        Transform[] apples = [.. places.Select(_ => tractor.Object.AddChild("Apple").Transform)];
        foreach (var (apple, position) in apples.Zip(places))
        {
            cart.AddDeliveryItem(apple);
            cart.AddDeliveryPoints(position);
        }

        cart.Run(cart.CallVehicleDriveOn());
        play.Run(2.5f);

        Assert.Equal(places, apples.Select(static apple => apple.Position).OrderBy(static position => position.X));
        play.RunUntil(() => !cart.vehicle.Object.IsActive, atMost: 2);
    }
}
