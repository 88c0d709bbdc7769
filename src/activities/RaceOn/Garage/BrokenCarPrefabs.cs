using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>
/// Prefabs of broken car parts, for the player's car after a race: crooked, smoking and patched up with sticking plasters.
/// </summary>
static class BrokenCarPrefabs
{
    // Rotation of the broken car's chassis, in degrees. One of its corners has sunk.
    static readonly Vector3 sunkenAngles = new(5, 0, 9);

    static readonly Model damage = Model.Create(static mesh =>
    {
        AddPlaster(mesh, new(.55f, 1.02f, 1.35f), yaw: 20, roll: -28);
        AddPlaster(mesh, new(-.5f, 1.08f, 1.65f), yaw: -35, roll: 24);
        AddSpring(mesh);
    });

    public static BrokenCarBody AddBody(SceneObject car, CarSelector.BodyType type)
    {
        var sceneObject = car.AddChild($"Broken body {(int)type}", new(0, DeckHeight - .12f, 0), sunkenAngles + new Vector3(0, 7, 0));
        sceneObject.AddRenderer(new CarBodyPrefab(type).Model);
        sceneObject.AddPart("Plasters", damage);
        var smoke = ParticleEffect.Smoke.Instantiate(sceneObject.Transform, new(0, 1.1f, 2)).Require<ParticleSystem>();
        smoke.StartColourChoices = [new Colour(0x8C90A8), new Colour(0xB4B8CC)];
        smoke.SimulatesInWorld = false;
        return sceneObject.Add<BrokenCarBody>(body => body.BodyType = type);
    }

    public static BrokenCarWheels AddWheels(SceneObject car, CarSelector.WheelType type)
    {
        var (wheel, radius, chassis) = WheelModels.Get(type);
        var sceneObject = car.AddChild($"Broken wheels {(int)type}");
        sceneObject.AddPart("Chassis", chassis, new(0, -.12f, 0), sunkenAngles);
        var leftWheel = wheel.Mirrored();
        sceneObject.AddPart("Wheel", wheel, new(WheelOffset, radius, BackAxle));
        sceneObject.AddPart("Leaning wheel", leftWheel, new(-WheelOffset - .12f, radius * .95f, FrontAxle), new(0, 24, -16));
        var flatWheel = sceneObject.AddPart("Flat wheel", leftWheel, new(-WheelOffset, radius * .72f, BackAxle));
        flatWheel.Transform.LocalScale = new(1.12f, .74f, 1.1f);
        // The fourth wheel has come off and lies next to the car, on its inner side.
        float distanceToInnerSide = -wheel[DetailLevel.Near].Bounds.Min.X;
        sceneObject.AddPart("Lost wheel", wheel, new(WheelOffset + 1, distanceToInnerSide, .6f), new(0, 20, 90));
        return sceneObject.Add<BrokenCarWheels>(wheels => wheels.WheelType = type);
    }

    /// <summary>Adds two crossed sticking plasters to the mesh of a broken car part.</summary>
    static void AddPlaster(MeshBuilder mesh, Vector3 position, float yaw, float roll)
    {
        using var plaster = mesh.PushTransform(position, yaw, roll: roll);
        mesh.SetPaint(new Colour(0xF3C9A0)).AddBox(new(.95f, .1f, .32f), edgeRadius: .05f, steps: 1);
        using (mesh.PushTransform(Vector3.Zero, yaw: 78)) mesh.AddBox(new(.95f, .12f, .32f), edgeRadius: .05f, steps: 1);
        mesh.SetPaint(Palette.Milk).AddBox(0, .03f, 0, new(.3f, .12f, .3f), edgeRadius: .05f, steps: 1);
    }

    /// <summary>Adds a spring with a ball on top to the mesh, sticking out of the broken car's seat.</summary>
    static void AddSpring(MeshBuilder mesh)
    {
        const float Radius = .24f;
        var coil = new Vector3[41];
        for (int i = 0; i < coil.Length; i++)
        {
            var direction = Angle.Direction(i * 45);
            coil[i] = new(direction.X * Radius, .7f + i * .026f, direction.Y * Radius - SeatOffset);
        }
        mesh.SetPaint(Steel).AddTube(radius: .05f, segments: 6, coil);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 1.86f, -SeatOffset), radius: .17f, detail: 5);
    }
}
