using Toybox.Toys.Household;

namespace Toybox.Toys.Tests.Things;

/// <summary>Test scene with a food mixer, a chest with a drawer, and a watering can.</summary>
sealed class Kitchen : Scene
{
    protected override void Build()
    {
        Add<Camera>(new(0, 2, -9), name: "Camera").IsMain = true;
        Add<LightingZone>();
        Add(Toy.Mixer(), new(-1.5f, 1, 0), yaw: 180).AddMixer<FoodMixer>();
        var chest = Add("Chest", new(1.5f, 1, 0));
        CollisionShape.Sphere(radius: 1, default).AddTo(chest);
        chest.AddTappableEffect<TappableEffect>("drawer_stars", new(0, 1, 0), BurstEffects.Vegetables);
        var can = Add(Toy.WateringCan(), new(0, .5f, 2)).AddWateringCan<WateringCan>();
        can.autoWaterPath = [Add("Pot 1", new(3, 2, 2), new(0, 0, 62)).Transform, Add("Pot 2", new(1, 2, 2), new(0, 0, 62)).Transform];
        can.stepDuration = 1;
        Add("Ground").Add<BoxCollider>().Size = new(40, 1, 40);
        chest.Get<TappableEffect>()!.drawer = chest.AddChild("Drawer", new(0, 0, .05f)).Transform;
    }
}
