using Mobbi.Farm;

namespace Toybox.Activities.Tests;

public sealed class BedtimeTests
{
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
        var cart = AddCart(tractor);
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

    /// <summary>Adds a delivery vehicle that takes the route of the tractor, with the same driver.</summary>
    static DeliveryVehicle AddCart(TimeForBedDeliveryTractor tractor)
    {
        var cart = tractor.Object.AddChild("Cart").Add<DeliveryVehicle>();
        cart.bucketSpawnPoint = cart.Object.AddChild("Body").Transform;
        cart.vehicle = cart.bucketSpawnPoint;
        cart.driveOnPoints = tractor.driveOnPoints;
        cart.driveOffPoints = tractor.driveOffPoints;
        tractor.vehicle.Object.IsActive = true;
        cart.SetDeliveryDriver(tractor.farmerDriver);
        cart.DeliveryFinshed += () => cart.SetDeliveringItems(false);
        return cart;
    }
}
