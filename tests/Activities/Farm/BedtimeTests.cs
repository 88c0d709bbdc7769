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
            beds.shortBuilds = beds.tallBuilds = [plan];
            play.RunUntil(() => beds.ActiveBuild != old && beds.ActiveBuild!.FullyExploded, atMost: 60).Run(2);
            Assert.Equal(night % 5, bedtime.stars.StarCount);

            var bed = beds.ActiveBuild!;
            foreach (var brick in bed.buildComponenets)
                play.Tap(bed.buildComponenets.First(one => !one.IsClicked && bed.CorrectTapOption(one))).Run(2);
            Assert.True(bed.IsBuildComplete, plan.Name);

            play.RunUntil(() => bedtime.ActiveAnimal!.IsInBed).Tap(bed.buildDoor).RunUntil(() => bedtime.IsInCelebrationSequence);
        }
    }

    [Fact]
    public void A_plain_vehicle_throws_each_thing_to_a_place_of_its_own_and_drives_off()
    {
        var play = FarmPlay.Open("Bedtime");
        var tractor = TimeForBedSceneController.Instance!.tractor;
        var cart = tractor.Object.Child("Cart").With<DeliveryVehicle>();
        cart.vehicle = cart.bucketSpawnPoint = cart.Object.Child("Body").Transform;
        (cart.driveOnPoints, cart.driveOffPoints) = (tractor.driveOnPoints, tractor.driveOffPoints);
        tractor.vehicle.Object.IsActive = true;
        cart.SetDeliveryDriver(tractor.farmerDriver);
        cart.DeliveryFinshed += () => cart.SetDeliveringItems(false);
        Vector3[] places = [new(-2, 0, 0), new(2, 0, 0)];
        Transform[] apples = [.. places.Select(_ => tractor.Object.Child("Apple").Transform)];
        foreach (var (apple, place) in apples.Zip(places))
        {
            cart.AddDeliveryItem(apple);
            cart.AddDeliveryPoints(place);
        }

        cart.Run(cart.CallVehicleDriveOn());
        play.Run(2.5f);

        Assert.Equal(places, apples.Select(static apple => apple.Position).OrderBy(static place => place.X));
        play.RunUntil(() => !cart.vehicle.Object.IsActive, atMost: 2);
    }
}
