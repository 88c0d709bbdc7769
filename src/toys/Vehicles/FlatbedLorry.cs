using static Toybox.Toys.Vehicles.LorryParts;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a flatbed lorry with pegs for bricks on its bed.</summary>
sealed class FlatbedLorry(Colour cab, Colour bed)
{
    public Toy Create()
    {
        const float BedHeight = 1.45f;
        var model = CreateTruck(cab, Palette.Milk, mesh =>
        {
            mesh.Paint = bed;
            using (mesh.PushTransform(new Vector3(LoadCentre, BedHeight, 0), yaw: 90)) mesh.AddPlate(width: 3, depth: 6);
            mesh.Paint = cab;
            mesh.AddStandingBox(LoadFront - .12f, BedHeight, 0, size: new(.2f, 1.5f, 2.4f), edgeRadius: .08f, steps: 1);
        });
        Vector3 bedCentre = new(0, BedHeight + Grid.PlateHeight, LoadCentre);
        return CreateToy("Lorry", model, [.. Pegs.CreateGrid(width: 3, depth: 6, bedCentre, Joint.Body)]);
    }
}
