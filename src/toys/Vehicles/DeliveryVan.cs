using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VanParts;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a delivery van with rear doors.</summary>
sealed class DeliveryVan(Colour colour, Colour trim)
{
    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(Dimensions with { IsOpenBehind = true }, colour, roof: trim, wheels: Axles, (1.25f, Front));
            mesh.DrawOnBothSides(x: -.95f, y: 2.65f, Width + .04f, DrawParcel);
            DrawVanControlsAndLamps(mesh, trim);
        });
        AddRearDoors(model, colour, trim);
        return CreateToy("Delivery van", model, trim,
            [Socket.Hold("Load", new(0, .85f, -1.6f))]);
    }

    void DrawParcel(MeshBuilder mesh)
    {
        mesh.Paint = trim;
        mesh.AddExtruded(Symbols.CreateRectangle(mesh, width: 1.9f, height: 1.5f, cornerRadius: .16f, bottom: -.75f), thickness: .12f,
            edgeRadius: .05f);
        mesh.Paint = Palette.Carrot.Mix(Palette.Straw, .4f);
        mesh.AddStandingBox(0, -.5f, -.08f, size: new(1.2f, 1, .14f), edgeRadius: .06f, steps: 1);
        mesh.Paint = Palette.Poppy;
        mesh.AddBox(0, 0, -.14f, size: new(.2f, 1, .08f), edgeRadius: .03f, steps: 1);
        mesh.AddBox(0, .02f, -.14f, size: new(1.2f, .2f, .08f), edgeRadius: .03f, steps: 1);
    }
}
