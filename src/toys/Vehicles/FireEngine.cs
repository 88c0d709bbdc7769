using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.LorryParts;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a fire engine with a movable ladder. A figure can stand in the basket at the end of the ladder.</summary>
sealed class FireEngine(Colour colour)
{
    public Toy Create()
    {
        var trim = Palette.Milk;
        var model = CreateTruck(colour, trim, mesh =>
        {
            DrawFireEngineBody(mesh, colour, trim);
            DrawLocker(mesh, back: LoadBack + .35f);
            DrawLocker(mesh, back: LoadBack + 2.55f);
            mesh.Paint = Palette.Honey;
            mesh.DrawOnBothSides(x: -.45f, y: 1.08f, Width + .02f, DrawHoseReel);
            mesh.AddBeaconPair(x: 2.1f, y: CabHeight + .24f, sideOffset: .7f, Palette.Ocean);
            mesh.AddTailLamps(x: LoadBack, y: 1.2f, sideOffset: 1);
        });
        FireLadder.AddTo(model, new(0, 2.9f, -2.5f), trim, colour);
        Socket basket = new(SocketKind.Stand, new(0, .15f, 0), ParentJoint: Joint.Scoop, CustomName: "Basket");
        return CreateToy("Fire engine", model, [basket], WorkControllers.CreateWorking(WorkClips.LadderRaising, idle: RideClips.Chugging));
    }

    static void DrawFireEngineBody(MeshBuilder mesh, Colour colour, Colour trim)
    {
        const float Top = 2.75f;
        var outline = mesh.CreateBodyOutline(cornerRadius: .18f, UndersideHeight, archRadius: .9f, [RearAxle],
            new(LoadBack, Top), new(LoadFront, Top));
        mesh.Paint = colour;
        mesh.AddExtruded(outline, Width, edgeRadius: .14f);
        mesh.Paint = trim;
        mesh.AddSidePanels(Width + .06f, thickness: .1f, edgeRadius: .04f,
            CreatePanel(mesh, back: LoadBack + .1f, front: LoadFront - .05f, bottom: 1.5f, top: 1.72f));
        mesh.AddStandingBox(LoadCentre, Top, 0, size: new(LoadLength, .16f, Width + .06f), edgeRadius: .07f, steps: 1);
    }

    /// <summary>Draws a locker with a roller shutter on each side of the fire engine.</summary>
    static void DrawLocker(MeshBuilder mesh, float back)
    {
        const float LockerWidth = 1.9f;
        mesh.Paint = MetalColour;
        mesh.AddSidePanels(Width + .08f, thickness: .1f, edgeRadius: .04f,
            CreatePanel(mesh, back, front: back + LockerWidth, bottom: 1.82f, top: 2.62f));
        if (mesh.Level != DetailLevel.Near) return;
        mesh.Paint = MetalColour.Mix(Palette.Night, .2f);
        foreach (float y in stackalloc[] { 2.02f, 2.22f, 2.42f })
            foreach (float side in stackalloc[] { -1f, 1f })
                mesh.AddBox(back + LockerWidth / 2, y, side * (Width / 2 + .05f), size: new(1.7f, .03f, .03f), edgeRadius: .01f, steps: 1);
    }

    static void DrawHoseReel(MeshBuilder mesh)
    {
        var rim = Outline.Circle(default, radius: .36f, mesh.GetStepCount(20, min: 10));
        var hub = Outline.Circle(default, radius: .16f, mesh.GetStepCount(14, min: 8));
        mesh.AddExtruded(rim, thickness: .2f, edgeRadius: .08f, hub);
    }
}
