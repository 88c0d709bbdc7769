namespace Toybox.Toys.Furniture;

/// <summary>3D model of a bathroom cabinet with a mirrored door.</summary>
static class BathroomCabinetModel
{
    const float Width = 1.9f;
    const float Depth = .6f;
    const float BoardThickness = .14f;
    const float LowShelf = BoardThickness;
    const float MiddleBoardY = .98f;
    const float HighShelf = MiddleBoardY + BoardThickness;
    const float DoorHalfWidth = Width / 2 - .03f;

    /// <summary>Creates a wall-mounted bathroom cabinet with shelves behind a mirrored door.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawBody(mesh.SetPaint(colour));
            DrawBottles(mesh);
        });
        model.AddMovingPart(Joint.DoorRight, new(DoorHalfWidth, .04f, -Depth / 2 - .03f), mesh => DrawMirrorDoor(mesh, colour));
        return new()
        {
            Name = "Bathroom cabinet",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .7f, (pose, open) => pose.Rotate(Joint.DoorRight, y: -110 * open)),
            Sockets = [Socket.Hold("Low shelf", new(0, LowShelf, 0)), Socket.Hold("High shelf", new(0, HighShelf, 0))],
        };
    }

    static void DrawBottles(MeshBuilder mesh)
    {
        DrawBottle(-.5f, LowShelf, height: .5f, Palette.Poppy);
        DrawBottle(-.05f, LowShelf, height: .35f, Palette.Honey);
        DrawBottle(.45f, LowShelf, height: .6f, Palette.Sky);
        DrawBottle(-.4f, HighShelf, height: .45f, Palette.Lime);
        DrawBottle(.25f, HighShelf, height: .55f, Palette.Blossom);

        void DrawBottle(float x, float shelf, float height, Colour colour) =>
            mesh.SetPaint(colour).AddCylinder(new(x, shelf, 0), radius: .15f, height, edgeRadius: .05f, segments: 14);
    }

    static void DrawBody(MeshBuilder mesh)
    {
        mesh.ForBothSides(.88f, x => mesh.AddStandingBox(x, 0, 0, size: new(BoardThickness, 2.1f, Depth), edgeRadius: .06f));
        foreach (float y in stackalloc[] { 0, MiddleBoardY, 1.96f })
            mesh.AddStandingBox(0, y, 0, size: new(Width, BoardThickness, Depth), edgeRadius: .06f);
        mesh.AddStandingBox(0, .05f, .25f, size: new(1.8f, 2, .1f), edgeRadius: .03f, steps: 1);
    }

    static void DrawMirrorDoor(MeshBuilder mesh, Colour colour)
    {
        const float Height = 2.02f;
        using var _ = mesh.PushTransform(-DoorHalfWidth, 0, 0);
        mesh.SetPaint(colour).AddExtruded(CreateOutline(inset: 0), thickness: .14f, edgeRadius: .05f, CreateOutline(inset: .2f));
        MirrorGlass.Draw(mesh, CreateOutline(inset: .16f), thickness: .06f);
        MirrorGlass.DrawReflection(mesh, new(-.25f, 1.25f, -.035f), size: new(.08f, .5f, .02f));
        MirrorGlass.DrawReflection(mesh, new(0, 1.25f, -.035f), size: new(.08f, .75f, .02f));
        mesh.SetPaint(Palette.Honey).AddSphere(new(-.82f, 1, -.1f), radius: .08f, detail: 4);

        Outline CreateOutline(float inset) =>
            mesh.CreateRoundedRectangle(.12f,
                left: inset - DoorHalfWidth, bottom: inset, right: DoorHalfWidth - inset, top: Height - inset);
    }
}
