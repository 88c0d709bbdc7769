using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Scenery;

/// <summary>Model of a Ferris wheel with six cabins that stay upright.</summary>
/// <param name="colours">Colours of the cabins and of the lamps on the rim, which are used in a repeating sequence.</param>
sealed class FerrisWheel(Colour frame, params Colour[] colours)
{
    const float Radius = 4.3f;
    const float HubHeight = 6.4f;

    static readonly Vector3 baseSize = new(6.6f, .3f, 4);

    // Animation of the turning wheel. The cabins rotate in the opposite direction, so that they stay upright.
    static readonly Clip turning = Loop("Ferris wheel", seconds: 24,
    [
        Rotate(Joint.Rotor, z: Spin(turns: 1)),
        // Each cabin swings at its own phase, which depends on the number of its joint.
        .. RideSeats.Joints.Select(cabin => Rotate(cabin, z: Spin(turns: -1) + Swing(2, cycles: 12, phase: (int)cabin * .13f))),
    ]);

    public Toy CreateToy() => new()
    {
        Name = "Ferris wheel",
        RiggedModel = CreateModel(),
        Controller = WorkControllers.CreateWorking(turning),
        CollisionShapes =
        [
            CollisionShape.Box(new(2 * Radius + 2, 2 * Radius + 2, 2), new(0, HubHeight, 0)),
            CollisionShape.Box(baseSize with { Y = 2 }, new(0, 1, 0)),
        ],
        Sockets = [.. RideSeats.Joints.Select((cabin, i) =>
            new Socket(SocketKind.Seat, new(0, -2.35f, .1f), new(0, 180, 0), cabin, RideSeats.GetName(i)))],
    };

    RiggedModel CreateModel()
    {
        FerrisWheelRim rim = new(Radius, colours);
        var model = ToyRig.Create(DrawStand);
        model.AddMovingPart(Joint.Rotor, new(0, HubHeight, 0), rim.Draw);
        foreach (var (i, direction) in FerrisWheelRim.CabinDirections.Index())
        {
            FerrisWheelCabin cabin = new(colours[i % colours.Length]);
            model.AddMovingPart(RideSeats.Joints[i], new(direction * Radius, 0), cabin.Draw, parent: Joint.Rotor);
        }
        return model;
    }

    void DrawStand(MeshBuilder mesh)
    {
        mesh.Paint = frame;
        mesh.ForBothSides(1.35f, z =>
        {
            mesh.ForBothSides(2.6f, footX => mesh.AddTube(radius: .2f, segments: 10, new(footX, .1f, z * 1.15f), new(0, HubHeight, z)));
            using (mesh.PushTransform(new Vector3(0, HubHeight, z), pitch: 90))
                mesh.AddCentredDisc(radius: .5f, halfThickness: .2f, edgeRadius: .08f, segments: 24);
        });
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .2f);
        mesh.AddStandingBox(baseSize, edgeRadius: .12f);
    }
}
