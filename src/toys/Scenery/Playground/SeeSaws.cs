namespace Toybox.Toys.Scenery;

/// <summary>3D model of a see-saw with a seat at each end.</summary>
public static class SeeSaws
{
    /// <summary>Distance from the pivot of a see-saw to each seat, in units.</summary>
    public const float SeeSawSeatDistance = 2.55f;

    /// <summary>Creates a see-saw that moves while the animator parameter "IsWorking" is set.</summary>
    internal static Toy CreateToy(Colour board, Colour seats, Colour foot)
    {
        const float SeatHeight = .3f;
        return new()
        {
            Name = "See-saw",
            RiggedModel = CreateSeeSaw(board, seats, foot),
            Controller = WorkControllers.CreateWorking(RideClips.SeeSawing),
            Sockets =
            [
                new(SocketKind.Seat, new(-SeeSawSeatDistance, SeatHeight, 0), new(0, 90, 0), Joint.Body),
                new(SocketKind.Seat, new(SeeSawSeatDistance, SeatHeight, 0), new(0, -90, 0), Joint.Body, CustomName: "Second seat"),
            ],
        };
    }

    /// <summary>Creates the rigged model of a see-saw along the x axis, with a seat at each end. Riders face each other.</summary>
    public static RiggedModel CreateSeeSaw(Colour board, Colour seats, Colour foot)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddPart(Joint.Root, Model.Create(DrawFoot));
        model.AddBone(Joint.Body, Joint.Root, new(0, .98f, 0));
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = board;
            mesh.AddBox(new(6.4f, .22f, .85f), edgeRadius: .1f);
            foreach (float side in Drawing.BothSides) DrawSeatAndHandlebar(mesh, side);
        }));
        return model;

        void DrawFoot(MeshBuilder mesh)
        {
            var outline = mesh.RoundedOutline(radius: .2f, new(-.85f, 0), new(.85f, 0), new(.3f, .95f), new(-.3f, .95f));
            mesh.Paint = foot;
            mesh.AddExtruded(outline, thickness: 1.2f, edgeRadius: .14f);
        }

        void DrawSeatAndHandlebar(MeshBuilder mesh, float side)
        {
            Vector3 barCentre = new(side * 1.62f, .95f, 0);
            mesh.Paint = seats;
            mesh.AddStandingBox(side * SeeSawSeatDistance, .12f, 0, size: new(1.15f, .16f, 1.15f), edgeRadius: .07f);
            mesh.Paint = Palette.Milk;
            mesh.AddTube(radius: .06f, segments: 7, new(side * 1.65f, .1f, 0), barCentre);
            mesh.AddTube(radius: .07f, segments: 7, barCentre with { Z = -.42f }, barCentre with { Z = .42f });
        }
    }
}
