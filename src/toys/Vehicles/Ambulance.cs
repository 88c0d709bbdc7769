using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VanParts;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of an ambulance with a stretcher and rear doors.</summary>
static class Ambulance
{
    public static Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(Dimensions with { IsOpenBehind = true }, body: Palette.Milk, roof: Palette.Milk, wheels: Axles,
                (1.25f, Front), (-2.95f, .05f));
            mesh.Paint = Palette.Poppy;
            mesh.AddSidePanels(Width + .05f, thickness: .1f, edgeRadius: .04f,
                CreateBand(mesh, from: Back + .1f, to: Front - .15f, bottom: 1.54f, top: 1.76f));
            mesh.DrawOnBothSides(x: .65f, y: 2.75f, Width + .06f, mesh =>
                mesh.AddSymbolPlate(.48f, Palette.Poppy, Palette.Milk, (mesh, radius) => Symbols.CreateHeart(mesh, radius * 1.05f)));
            DrawStretcher(mesh);
            DrawVanControlsAndLamps(mesh, Palette.Poppy);
            mesh.AddBeaconPair(x: 2.3f, y: CabHeight + .22f, sideOffset: .75f, Palette.Ocean);
        });
        AddRearDoors(model, Palette.Milk, Palette.Poppy);
        return CreateToy("Ambulance", model, Palette.Poppy,
            [Socket.Hold("Bed", new(0, 2.15f, -1.6f))]);
    }

    static void DrawStretcher(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Sky.WithGloss(.3f);
        mesh.AddStandingBox(-1.5f, 1.85f, 0, size: new(3.1f, .3f, 1.5f), edgeRadius: .12f);
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(-2.6f, 2.1f, 0, size: new(.7f, .25f, 1.2f), edgeRadius: .1f, steps: 1);
    }
}
