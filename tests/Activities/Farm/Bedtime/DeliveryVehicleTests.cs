namespace Mobbi.Farm.Tests;

/// <summary>Tests for <see cref="DeliveryVehicle"/>, using a cart on the route of the tractor.</summary>
public sealed class DeliveryVehicleTests
{
    static readonly Vector3[] deliveryPoints = [new(-2, 0, 0), new(2, 0, 0)];

    readonly PlaySession play = FarmPlay.Open("Bedtime");
    readonly DeliveryVehicle cart = AddCart(TimeForBedSceneController.Instance!.tractor);

    [Fact]
    public void Each_item_is_unloaded_at_its_own_point()
    {
        Transform[] apples = [.. deliveryPoints.Select(AddDelivery)];

        StartDelivery().Wait(2.5f);

        Assert.Equal(deliveryPoints, apples.Select(static apple => apple.Position).OrderBy(static position => position.X));
    }

    [Fact]
    public void The_vehicle_drives_off_after_the_delivery()
    {
        foreach (var point in deliveryPoints) AddDelivery(point);

        StartDelivery().Wait(2.5f);
        Assert.True(cart.vehicle.Object.IsActive);

        play.WaitUntil(() => !cart.vehicle.Object.IsActive, timeout: 2);
    }

    // Loads an apple onto the cart, and adds the point where it is to be unloaded. Returns the apple.
    Transform AddDelivery(Vector3 point)
    {
        var apple = cart.Object.AddChild("Apple").Transform;
        cart.AddDeliveryItem(apple);
        cart.AddDeliveryPoints(point);
        return apple;
    }

    PlaySession StartDelivery()
    {
        cart.RunCoroutine(cart.CallVehicleDriveOn());
        return play;
    }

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
