namespace Toybox.Toys.Vehicles;

/// <summary>Model of a railway wagon with pegs and seats.</summary>
public static class RailwayWagon
{
    const int WidthInPegs = 3, LengthInPegs = 6;

    /// <summary>Returns the position of a seat in the middle row of a railway wagon.</summary>
    /// <param name="forwardOffset">Distance of the seat in front of the wagon's centre, in pegs.</param>
    public static Vector3 GetSeatPosition(float forwardOffset) =>
        new(0, Trains.FloorHeight + Grid.PlateHeight + .04f, forwardOffset * Grid.PegSpacing);

    public static RiggedModel CreateModel(Colour floor, Colour ends, Colour wheels)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawUnderframe(mesh);
            DrawFloor(mesh.SetPaint(floor));
            DrawEnds(mesh.SetPaint(ends));
        });
        Trains.AddWagonWheels(model, wheels);
        return model;
    }

    // Draws the underframe of a railway wagon, with the coupling at its front.
    static void DrawUnderframe(MeshBuilder mesh)
    {
        const float CouplingY = .62f, CouplingZ = 2.85f;
        mesh.Paint = Wheels.Rubber;
        mesh.AddStandingBox(0, .5f, 0, size: new(1.7f, .26f, 4.7f), edgeRadius: .1f);
        mesh.AddTube(radius: .09f, segments: 8, new(0, CouplingY, 2.3f), new(0, CouplingY, CouplingZ));
        mesh.AddSphere(new(0, CouplingY, CouplingZ), radius: .16f, detail: 4);
    }

    static void DrawFloor(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, Trains.FloorHeight, 0);
        mesh.AddPlate(WidthInPegs, LengthInPegs);
    }

    // Draws a row of bricks at each end of a railway wagon's floor.
    static void DrawEnds(MeshBuilder mesh)
    {
        const float EndRow = (LengthInPegs - 1) / 2f;
        foreach (float row in stackalloc[] { -EndRow, EndRow })
            using (mesh.PushTransform(0, Trains.FloorHeight + Grid.PlateHeight, row * Grid.PegSpacing))
                mesh.AddBrick(WidthInPegs, depth: 1);
    }
}
