using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;
using static Toybox.Toys.Vehicles.VanParts;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a camper van with a bed and a pop-up roof.</summary>
sealed class CamperVan(Colour lower, Colour upper)
{
    const float WaistHeight = 1.72f;

    // X coordinate of the pop-up roof's centre, relative to its hinge.
    const float RoofCentre = -3.2f;

    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(Dimensions, upper, roof: null, wheels: Axles, (1.3f, Front), (-.65f, .9f), (-2.9f, -1.05f));
            DrawLowerBody(mesh);
            DrawCurtains(mesh);
            mesh.DrawOnBothSides(x: Back + 3.6f, y: 1.15f, Width + .1f, DrawFlower);
            DrawVanControlsAndLamps(mesh, Palette.Milk);
        });
        model.AddSideViewPart(Joint.Lid, new(0, CabHeight - .1f, Front - .6f), mesh =>
        {
            DrawPopUpRoof(mesh);
            DrawSurfboard(mesh);
        });
        Socket backSeat = CreateSeatSocket(.05f, DriverSeatHeight, name: "Back seat");
        Socket bed = Socket.Hold("Bed", new(0, 1.2f, -2));
        var controller =
            WorkControllers.CreateOpenable(seconds: .9f, (pose, open) => pose.Rotate(Joint.Lid, x: 13 * open), idle: RideClips.Chugging);
        return CreateToy("Camper van", model, Palette.Milk, [backSeat, bed], controller);
    }

    static void DrawFlower(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(Garden.CreatePetals(mesh, count: 5, inner: .16f, outer: .34f), thickness: .1f, edgeRadius: .04f);
    }

    void DrawLowerBody(MeshBuilder mesh)
    {
        var side = mesh.CreateBodyOutline(cornerRadius: .15f, UndersideHeight - .03f, archRadius: .93f, Axles,
            new(Back - .04f, WaistHeight), new(Front - .1f, WaistHeight));
        mesh.Paint = lower;
        mesh.AddExtruded(side, Width + .06f, edgeRadius: .1f);
        float panelBack = Front - .25f;
        float panelFront = Front + .09f;
        mesh.AddSideProfile(Width - .1f, cornerRadius: .15f, edgeRadius: .08f,
            new(panelBack, UndersideHeight), new(panelFront, UndersideHeight), new(panelFront, WaistHeight), new(panelBack, WaistHeight));
    }

    void DrawCurtains(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Blossom.WithGloss(.2f);
        foreach (float x in stackalloc[] { -2.72f, -1.25f, -.48f, .72f })
            foreach (float side in stackalloc[] { -1f, 1f })
                mesh.AddBox(x, 2.75f, side * (Width / 2 - .25f), size: new(.34f, 1.5f, .08f), edgeRadius: .04f, steps: 1);
    }

    void DrawPopUpRoof(MeshBuilder mesh)
    {
        mesh.Paint = upper;
        mesh.AddSideProfile(Width + .1f, cornerRadius: .3f, edgeRadius: .2f,
            new(-6.3f, 0), new(.1f, 0), new(-.25f, .42f), new(-6.2f, .42f));
        mesh.Paint = lower;
        mesh.ForBothSides(.55f, z => mesh.AddBox(RoofCentre, .52f, z, size: new(4.4f, .12f, .14f), edgeRadius: .05f, steps: 1));
    }

    void DrawSurfboard(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot;
        var surfboard = mesh.CreateOval(halfWidth: 1.9f, halfHeight: .48f, steps: 24, min: 10);
        mesh.AddFlatPlate(new(RoofCentre, .64f, 0), surfboard, thickness: .14f, edgeRadius: .06f);
        mesh.Paint = Palette.Honey;
        mesh.AddBox(RoofCentre, .7f, 0, size: new(3.4f, .06f, .12f), edgeRadius: .03f, steps: 1);
    }
}
