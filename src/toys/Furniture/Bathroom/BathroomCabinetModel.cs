namespace Toybox.Toys.Furniture;

/// <summary>Model of a bathroom cabinet with a mirror on its door.</summary>
static class BathroomCabinetModel
{
    const float Width = 1.9f;
    const float Depth = .6f;
    const float BoardThickness = .14f;
    const float LowShelf = BoardThickness;
    const float MiddleBoardY = .98f;
    const float HighShelf = MiddleBoardY + BoardThickness;
    const float DoorHalfWidth = Width / 2 - .03f;

    /// <summary>Creates a wall cabinet with shelves behind a mirrored door.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawBody(mesh.SetPaint(colour));
            DrawBottle(mesh, new(-.5f, LowShelf, 0), height: .5f, Palette.Poppy);
            DrawBottle(mesh, new(-.05f, LowShelf, 0), height: .35f, Palette.Honey);
            DrawBottle(mesh, new(.45f, LowShelf, 0), height: .6f, Palette.Sky);
            DrawBottle(mesh, new(-.4f, HighShelf, 0), height: .45f, Palette.Lime);
            DrawBottle(mesh, new(.25f, HighShelf, 0), height: .55f, Palette.Blossom);
        });
        model.AddMovingPart(Joint.DoorRight, new(DoorHalfWidth, .04f, -Depth / 2 - .03f), mesh => DrawMirrorDoor(mesh, colour));
        return new()
        {
            Name = "Bathroom cabinet",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .7f, (pose, open) => pose.Rotate(Joint.DoorRight, y: -110 * open)),
            Sockets = [Socket.Hold("Low shelf", new(0, LowShelf, 0)), Socket.Hold("High shelf", new(0, HighShelf, 0))],
        };

        static void DrawBottle(MeshBuilder mesh, Vector3 position, float height, Colour colour) =>
            mesh.SetPaint(colour).AddCylinder(position, radius: .15f, height, edgeRadius: .05f, segments: 14);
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
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .62f)).AddExtruded(CreateOutline(inset: .16f), thickness: .06f, edgeRadius: .02f);
        DrawReflections(mesh.SetPaint(Palette.Milk.WithGloss(.3f)));
        mesh.SetPaint(Palette.Honey).AddSphere(new(-.82f, 1, -.1f), radius: .08f, detail: 4);

        Outline CreateOutline(float inset) =>
            mesh.CreateRoundedRectangle(.12f,
                left: inset - DoorHalfWidth, bottom: inset, right: DoorHalfWidth - inset, top: Height - inset);

        static void DrawReflections(MeshBuilder mesh)
        {
            foreach (var (x, length) in new[] { (-.25f, .5f), (0f, .75f) })
                using (mesh.PushTransform(new Vector3(x, 1.25f, -.035f), roll: -35))
                    mesh.AddBox(new(.08f, length, .02f), edgeRadius: .008f, steps: 1);
        }
    }
}
