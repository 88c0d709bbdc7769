using static Mobbi.RacingCars.CarMeasure;

namespace Mobbi.RacingCars;

/// <summary>What a race leaves of a car: the same parts, askew, with plasters and smoke.</summary>
static class BrokenDesigns
{
    // How far the chassis has sunk at one corner.
    static readonly Vector3 sunk = new(5, 0, 9);

    static readonly Model plasters = Model.Of(static b =>
    {
        foreach (var (at, yaw, roll) in new[] { (new Vector3(.55f, 1.02f, 1.35f), 20f, -28f), (new(-.5f, 1.08f, 1.65f), -35f, 24f) })
            using (b.At(at, yaw, roll: roll))
            {
                b.In(new Colour(0xF3C9A0)).Box(new(.95f, .1f, .32f), .05f, 1);
                using (b.At(Vector3.Zero, yaw: 78)) b.Box(new(.95f, .12f, .32f), .05f, 1);
                b.In(Palette.Milk).Box(0, .03f, 0, new(.3f, .12f, .3f), .05f, 1);
            }
        // A spring that has come out of the seat.
        b.In(Steel).Tube(.05f, 6, [.. Enumerable.Range(0, 41).Select(static i =>
        {
            var way = Angle.Direction(i * 45);
            return new Vector3(way.X * .24f, .7f + i * .026f, way.Y * .24f - SeatBack);
        })]);
        b.In(Palette.Poppy).Ball(new(0, 1.86f, -SeatBack), .17f, 5);
    });

    public static BrokenCarBody AddBody(SceneObject car, CarSelector.BodyType type)
    {
        var thing = car.AddChild($"Broken body {(int)type}", new(0, Deck - .12f, 0), sunk + new Vector3(0, 7, 0));
        thing.AddRenderer(new RacingBody(type).Model);
        thing.AddPart("Plasters", plasters);
        var smoke = ParticleEffect.Smoke.Instantiate(thing.Transform, new(0, 1.1f, 2)).Require<ParticleSystem>();
        smoke.StartColours = [new Colour(0x8C90A8), new Colour(0xB4B8CC)];
        smoke.SimulatesInWorld = false;
        return thing.Add<BrokenCarBody>(body => body.BodyType = type);
    }

    public static BrokenCarWheels AddWheels(SceneObject car, CarSelector.WheelType type)
    {
        var (wheel, radius, chassis) = WheelModels.All[(int)type - 1];
        var thing = car.AddChild($"Broken wheels {(int)type}");
        thing.AddPart("Chassis", chassis, new(0, -.12f, 0), sunk);
        var left = wheel.Mirrored();
        thing.AddPart("Wheel", wheel, new(Aside, radius, BackAxle));
        thing.AddPart("Leaning wheel", left, new(-Aside - .12f, radius * .95f, FrontAxle), new(0, 24, -16));
        thing.AddPart("Flat wheel", left, new(-Aside, radius * .72f, BackAxle)).Transform.LocalScale = new(1.12f, .74f, 1.1f);
        // One has rolled off.
        thing.AddPart("Lost wheel", wheel, new(Aside + 1.15f, .4f, FrontAxle + .5f), new(0, 20, 90));
        return thing.Add<BrokenCarWheels>(wheels => wheels.WheelType = type);
    }
}
