namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a railway carriage with three seats and large windows.</summary>
sealed class RailwayCarriage(Colour body, Colour roof)
{
    const float HalfLength = 2.4f;

    // Distance of the end walls from the centre of the carriage.
    const float EndX = 2.3f;

    static readonly float[] seatPositions = [1.35f, -.15f, -1.65f];

    public Toy Create()
    {
        const float SeatHeight = Trains.FloorHeight + .65f;
        var model = Bodywork.CreateVehicleRig(mesh =>
        {
            Trains.DrawUnderframe(mesh);
            DrawWalls(mesh);
            foreach (float x in seatPositions) mesh.AddSeat(x - .1f, SeatHeight, Palette.Honey, backrestHeight: .7f);
            mesh.Paint = Palette.Milk;
            mesh.AddSidePanels(width: 2.66f, thickness: .1f, edgeRadius: .04f,
                mesh.CreateRoundedRectangle(radius: .05f, left: -EndX, bottom: 1.45f, right: EndX, top: 1.65f));
            mesh.Paint = roof;
            Trains.DrawArchedRoof(mesh, new(0, 3.42f), innerRadius: 1.6f, outerRadius: 1.9f, startAngle: 22, length: 5, edgeRadius: .12f);
        });
        Trains.AddWagonWheels(model, Palette.Honey);
        return new()
        {
            Name = "Carriage",
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Sockets = [.. VehicleSockets.CreateSeatSockets(seatPositions, SeatHeight)],
        };
    }

    void DrawWalls(MeshBuilder mesh)
    {
        mesh.Paint = body;
        var wall = mesh.CreateRoundedRectangle(radius: .18f, left: -HalfLength, bottom: Trains.FloorHeight, right: HalfLength, top: 4.05f);
        var windows = seatPositions.Select(x =>
            mesh.CreateRoundedRectangle(radius: .25f, left: x - .62f, bottom: 1.9f, right: x + .62f, top: 3.7f));
        mesh.AddSidePanels(width: 2.6f, thickness: .2f, edgeRadius: .08f, wall, [.. windows]);
        mesh.ForBothSides(EndX, end =>
            mesh.AddStandingBox(end, Trains.FloorHeight, 0, size: new(.2f, 3.3f, 2.4f), edgeRadius: .08f, steps: 1));
        mesh.AddStandingBox(0, Trains.FloorHeight, 0, size: new(2 * EndX, .16f, 2.3f), edgeRadius: .05f, steps: 1);
    }
}
