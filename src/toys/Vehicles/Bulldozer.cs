using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a bulldozer on caterpillar tracks, with a blade that moves up and down.</summary>
sealed class Bulldozer(Colour body, Colour blade)
{
    public Toy Create()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddCaterpillarTracks(halfWidth: 2.6f);
        model.AddSideViewPart(Joint.Body, new(0, .95f, 0), mesh =>
        {
            DrawEngine(mesh);
            DrawCanopy(mesh);
            mesh.AddSeat(x: -.85f, y: .85f, Palette.Night);
            mesh.AddTiltedSteeringWheel(x: -.05f, y: 1.6f);
            mesh.AddBeacon(x: -.77f, y: 3.65f, z: 0, Palette.Carrot);
        }, Joint.Root);
        model.AddSideViewPart(Joint.Boom, new(0, .25f, .6f), DrawBlade);
        return new()
        {
            Name = "Bulldozer",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(WorkClips.BulldozerPushing, idle: RideClips.Chugging),
            Sockets = [new(SocketKind.Seat, new(0, .85f, -.8f), ParentJoint: Joint.Body)],
        };
    }

    void DrawEngine(MeshBuilder mesh)
    {
        mesh.Paint = body;
        mesh.AddSideProfile(width: 1.9f, cornerRadius: .3f, edgeRadius: .22f,
            new(.2f, 0), new(2.5f, 0), new(2.45f, 1.25f), new(.2f, 1.5f));
        mesh.AddSideProfile(width: 2.1f, cornerRadius: .2f, edgeRadius: .16f,
            new(-1.9f, 0), new(.4f, 0), new(.4f, .5f), new(-1.9f, .75f));
        mesh.Paint = DarkColour;
        mesh.AddPole(radius: .13f, bottom: 1.2f, top: 2.2f, segments: 9, x: 1.7f, z: .55f);
        for (int i = 0; i < 3; i++) mesh.AddBox(2.46f, .35f + i * .26f, 0, size: new(.12f, .12f, 1.2f), edgeRadius: .05f, steps: 1);
    }

    void DrawCanopy(MeshBuilder mesh)
    {
        const float PostTop = 3.45f;
        mesh.Paint = Palette.Milk;
        foreach (float x in stackalloc[] { -1.75f, .2f })
            mesh.ForBothSides(.85f, z => mesh.AddPole(radius: .09f, bottom: .4f, PostTop, segments: 8, x, z));
        mesh.Paint = body;
        mesh.AddBox(-.77f, PostTop + .05f, 0, size: new(2.5f, .32f, 2.2f), edgeRadius: .15f);
    }

    void DrawBlade(MeshBuilder mesh)
    {
        mesh.Paint = blade;
        Vector2 centre = new(4.35f, .1f);
        int steps = mesh.GetStepCount(8, min: 3);
        var front = Angle.DirectionsBetween(150, 215, steps).Select(direction => centre + direction * 1.45f);
        var back = Angle.DirectionsBetween(215, 150, steps).Select(direction => centre + direction * 1.7f);
        mesh.AddSideProfile(width: 4.1f, cornerRadius: .06f, edgeRadius: .08f, [.. front, .. back]);
        mesh.Paint = MetalColour;
        mesh.ForBothSides(1.66f, z => mesh.AddBox(1.4f, -.1f, z, size: new(2.9f, .26f, .2f), edgeRadius: .09f));
    }
}
