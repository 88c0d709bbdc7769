namespace Toybox.Toys.Scenery;

/// <summary>3D model of a playground roundabout (merry-go-round) with handrails.</summary>
public static class Roundabouts
{
    /// <summary>Creates a playground roundabout that spins while the animator parameter "IsWorking" is set. Riders face outwards.</summary>
    internal static Toy CreateToy(params Colour[] colours)
    {
        const float SeatDistance = 1.15f, SeatHeight = .26f;
        return new()
        {
            Name = "Roundabout",
            RiggedModel = CreateRoundabout(colours),
            Controller = WorkControllers.CreateWorking(RideClips.Whirling),
            Sockets =
            [
                new(SocketKind.Seat, new(-SeatDistance, SeatHeight, 0), new(0, -90, 0), Joint.Body),
                new(SocketKind.Seat, new(SeatDistance, SeatHeight, 0), new(0, 90, 0), Joint.Body, CustomName: "Second seat"),
            ],
        };
    }

    /// <summary>Creates the rigged model of a playground roundabout with handrails.</summary>
    public static RiggedModel CreateRoundabout(params Colour[] colours)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, .14f, 0));
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawFloor(mesh);
            mesh.Paint = Palette.Milk;
            mesh.AddRevolved(segments: 14, edgeRadius: .06f, new(.16f, .2f), new(.12f, 1.5f), new(0, 1.55f));
            foreach (var direction in Angle.Directions(4, startAngle: 45)) DrawBar(mesh, new(direction.X, 0, direction.Y));
        }));
        return model;

        void DrawFloor(MeshBuilder mesh)
        {
            Paint[] paints = [.. colours.Select(colour => (Paint)colour)];
            var floor = Outline.RoundedOpen(.08f, mesh.GetStepCount(2, min: 0), new(0, 0), new(1.95f, 0), new(1.95f, .24f), new(0, .24f));
            mesh.AddRevolvedPanels(segments: 6, floor, paints);
        }

        static void DrawBar(MeshBuilder mesh, Vector3 outward) =>
            mesh.AddTube(radius: .06f, segments: 7, new(0, 1.35f, 0), outward * .9f + new Vector3(0, 1.35f, 0),
                outward * 1.6f + new Vector3(0, 1.2f, 0), outward * 1.72f + new Vector3(0, .2f, 0));
    }
}
