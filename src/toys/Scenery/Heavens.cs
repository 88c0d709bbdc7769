using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Scenery;

/// <summary>3D models of an animated sun, moon and clouds, centred on the origin.</summary>
static class Heavens
{
    static readonly Clip shining = Loop("Shining", seconds: 12,
        Rotate(Joint.Rotor, z: Spin(turns: -1)),
        Squash(Joint.Body, Swing(.015f, cycles: 3)));

    static readonly Clip rocking = Loop("Rocking", seconds: 6, Rotate(Joint.Body, z: Swing(5)));

    static readonly Clip drifting = Loop("Drifting", seconds: 8,
        Move(Joint.Body, x: Swing(.25f)),
        Squash(Joint.Body, Swing(.02f, cycles: 2)));

    public static Toy CreateSun() => new()
    {
        Name = "Sun",
        IdleClip = shining,
        RiggedModel = CreateRig((Joint.Body, mesh => mesh.AddSunFace()), (Joint.Rotor, mesh => mesh.AddSunRays())),
        CollisionShapes = [CollisionShape.Sphere(radius: 2, default)],
        Lamps = [(new(0, 0, -1), 3.5f)],
    };

    public static Toy CreateMoon() => new()
    {
        Name = "Moon",
        IdleClip = rocking,
        RiggedModel = CreateRig((Joint.Body, mesh => mesh.AddMoon())),
        CollisionShapes = [CollisionShape.Sphere(1.7f, new(-.3f, 0, 0))],
        Lamps = [(new(-.95f, 0, -.7f), 2.2f)],
    };

    public static Toy CreateCloud(int kind, bool hasStick, Colour colour) => new()
    {
        Name = "Cloud",
        IdleClip = hasStick ? null : drifting,
        RiggedModel = CreateRig((Joint.Body, mesh => mesh.AddCloud(kind, hasStick, colour))),
        CollisionShapes = [CollisionShape.Sphere(1.5f, new(0, .8f, 0))],
    };

    static RiggedModel CreateRig(params ReadOnlySpan<(Joint Joint, Action<MeshBuilder> Draw)> parts)
    {
        var model = new RiggedModel { UnitSize = 1 };
        foreach (var (joint, draw) in parts)
        {
            model.AddBone(joint, joint == Joint.Body ? Joint.Root : Joint.Body, default);
            model.AddPart(joint, Model.Create(draw));
        }
        return model;
    }
}
