using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>What a race leaves of a car: the same parts, askew, with plasters and smoke.</summary>
static class BrokenCarPrefabs
{
    // How far the chassis has sunk at one corner.
    static readonly Vector3 sunkenAngles = new(5, 0, 9);

    static readonly Model plasters = Model.Create(static mesh =>
    {
        foreach (var (position, yaw, roll) in new[] { (new Vector3(.55f, 1.02f, 1.35f), 20f, -28f), (new(-.5f, 1.08f, 1.65f), -35f, 24f) })
            using (mesh.At(position, yaw, roll: roll))
            {
                mesh.In(new Colour(0xF3C9A0)).AddBox(new(.95f, .1f, .32f), .05f, 1);
                using (mesh.At(Vector3.Zero, yaw: 78)) mesh.AddBox(new(.95f, .12f, .32f), .05f, 1);
                mesh.In(Palette.Milk).Box(0, .03f, 0, new(.3f, .12f, .3f), .05f, 1);
            }
        // A spring that has come out of the seat.
        mesh.In(Steel).AddTube(.05f, 6, [.. Enumerable.Range(0, 41).Select(static i =>
        {
            var direction = Angle.Direction(i * 45);
            return new Vector3(direction.X * .24f, .7f + i * .026f, direction.Y * .24f - SeatOffset);
        })]);
        mesh.In(Palette.Poppy).AddSphere(new(0, 1.86f, -SeatOffset), .17f, 5);
    });

    public static BrokenCarBody AddBody(SceneObject car, CarSelector.BodyType type)
    {
        var sceneObject = car.AddChild($"Broken body {(int)type}", new(0, DeckHeight - .12f, 0), sunkenAngles + new Vector3(0, 7, 0));
        sceneObject.AddRenderer(new RacingBody(type).Model);
        sceneObject.AddPart("Plasters", plasters);
        var smoke = ParticleEffect.Smoke.Instantiate(sceneObject.Transform, new(0, 1.1f, 2)).Require<ParticleSystem>();
        smoke.StartColours = [new Colour(0x8C90A8), new Colour(0xB4B8CC)];
        smoke.SimulatesInWorld = false;
        return sceneObject.Add<BrokenCarBody>(body => body.BodyType = type);
    }

    public static BrokenCarWheels AddWheels(SceneObject car, CarSelector.WheelType type)
    {
        var (wheel, radius, chassis) = WheelModels.All[(int)type - 1];
        var sceneObject = car.AddChild($"Broken wheels {(int)type}");
        sceneObject.AddPart("Chassis", chassis, new(0, -.12f, 0), sunkenAngles);
        var left = wheel.Mirrored();
        sceneObject.AddPart("Wheel", wheel, new(WheelOffset, radius, BackAxle));
        sceneObject.AddPart("Leaning wheel", left, new(-WheelOffset - .12f, radius * .95f, FrontAxle), new(0, 24, -16));
        sceneObject.AddPart("Flat wheel", left, new(-WheelOffset, radius * .72f, BackAxle)).Transform.LocalScale = new(1.12f, .74f, 1.1f);
        // One has rolled off.
        sceneObject.AddPart("Lost wheel", wheel, new(WheelOffset + 1.15f, .4f, FrontAxle + .5f), new(0, 20, 90));
        return sceneObject.Add<BrokenCarWheels>(wheels => wheels.WheelType = type);
    }
}
