using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.LorryParts;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a rubbish lorry with a rear hatch that opens.</summary>
sealed class RubbishLorry(Colour colour, Colour bin)
{
    public Toy Create()
    {
        var model = CreateTruck(bin, Palette.Milk, mesh =>
        {
            DrawRubbishContainer(mesh);
            mesh.DrawOnBothSides(x: -.65f, y: 2.8f, Width + .06f, DrawFlower);
            mesh.AddBeacon(x: LoadFront - .5f, y: 3.88f, z: 0, Palette.Carrot);
        });
        model.AddSideViewPart(Joint.Lid, new(0, 3.7f, LoadBack + 1), DrawHatch);
        return CreateToy("Rubbish lorry", model, [Socket.Hold("Bin", new(0, 1.3f, LoadBack - .6f), joint: null)],
            WorkControllers.CreateOpenable(seconds: 1.1f, (pose, open) => pose.Rotate(Joint.Lid, x: 62 * open), idle: RideClips.Chugging));
    }

    static void DrawFlower(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .2f, outer: .42f), thickness: .12f, edgeRadius: .05f);
    }

    /// <summary>Draws the ribbed container of a rubbish lorry.</summary>
    void DrawRubbishContainer(MeshBuilder mesh)
    {
        const float Top = 3.9f;
        var outline = mesh.CreateBodyOutline(cornerRadius: .5f, UndersideHeight + .3f, archRadius: .75f, [RearAxle],
            new(LoadBack + .9f, Top), new(LoadFront, Top));
        mesh.Paint = colour;
        mesh.AddExtruded(outline, Width, edgeRadius: .24f);
        mesh.Paint = colour.Mix(Palette.Milk, .25f);
        foreach (float x in stackalloc[] { -2.3f, -1.15f, 0 })
            mesh.AddSidePanels(Width + .12f, thickness: .14f, edgeRadius: .05f,
                CreatePanel(mesh, back: x, front: x + .2f, bottom: 1.9f, top: 3.7f));
    }

    void DrawHatch(MeshBuilder mesh)
    {
        mesh.Paint = bin;
        mesh.AddSideProfile(Width - .1f, cornerRadius: .35f, edgeRadius: .2f,
            new(.1f, -2.6f), new(-1, -2.6f), new(-1.15f, -1.7f), new(-.45f, .15f), new(.1f, .15f));
        mesh.Paint = DarkColour;
        mesh.AddBox(-1.02f, -1.5f, 0, size: new(.2f, .9f, Width - .8f), edgeRadius: .08f, steps: 1);
        mesh.AddTailLamps(x: -1.1f, y: -2.2f, sideOffset: 1);
    }
}
