using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a canoe with two seats.</summary>
sealed class Canoe(Colour hull, Colour stripe)
{
    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            Paint inside = Palette.Straw.Mix(Palette.Cocoa, .25f).WithGloss(.4f);
            HullShape shape = new(Length: 7, Width: 2.2f, Height: 1.05f, RelativeSternWidth: 0, Sheer: .85f);
            mesh.AddHull(shape, hull, inside, rim: stripe);
            mesh.Paint = stripe;
            foreach (float x in stackalloc[] { 1.05f, -1.25f }) mesh.AddBox(x, .5f, 0, size: new(.75f, .14f, 1.45f), edgeRadius: .06f);
            mesh.DrawOnBothSides(2.3f, 1, width: 1.5f, DrawStar);
        });
        return new()
        {
            Name = "Canoe",
            RiggedModel = model,
            IdleClip = RideClips.Sailing,
            Sockets = [CreateSeatSocket(-1.25f, height: .58f, name: "Back seat"), CreateSeatSocket(1.05f, height: .58f)],
        };
    }

    static void DrawStar(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .3f), thickness: .24f, edgeRadius: .05f);
    }
}
