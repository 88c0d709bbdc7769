namespace Toybox.Toys.Vehicles;

/// <summary>Model of a railway wagon with pegs and seats.</summary>
public static class RailwayWagon
{
    /// <summary>Returns the position of a seat in the middle row of a railway wagon.</summary>
    /// <param name="forwardOffset">Distance of the seat in front of the wagon's centre, in pegs.</param>
    public static Vector3 GetSeatPosition(float forwardOffset) =>
        new(0, Trains.FloorHeight + Grid.PlateHeight + .04f, forwardOffset * Grid.PegSpacing);

    public static RiggedModel CreateModel(Colour floor, Colour ends, Colour wheels)
    {
        var model = ToyRig.Create(DrawFloorAndEnds);
        Trains.AddWagonWheels(model, wheels);
        return model;

        void DrawFloorAndEnds(MeshBuilder mesh)
        {
            mesh.Paint = Wheels.Rubber;
            mesh.AddStandingBox(0, .5f, 0, size: new(1.7f, .26f, 4.7f), edgeRadius: .1f);
            mesh.AddTube(radius: .09f, segments: 8, new(0, .62f, 2.3f), new(0, .62f, 2.85f));
            mesh.AddSphere(new(0, .62f, 2.85f), radius: .16f, detail: 4);
            mesh.Paint = floor;
            using (mesh.PushTransform(0, Trains.FloorHeight, 0)) mesh.AddPlate(width: 3, depth: 6);
            mesh.Paint = ends;
            foreach (float end in stackalloc[] { -2.5f, 2.5f })
                using (mesh.PushTransform(0, Trains.FloorHeight + Grid.PlateHeight, end * Grid.PegSpacing))
                    mesh.AddBrick(width: 3, depth: 1);
        }
    }
}
