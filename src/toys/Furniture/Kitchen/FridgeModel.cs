namespace Toybox.Toys.Furniture;

/// <summary>3D model of a fridge-freezer with two doors.</summary>
static class FridgeModel
{
    const Joint FridgeDoor = Joint.DoorRight;
    const Joint FreezerDoor = Joint.DoorLeft;
    const float Width = 2.5f;
    const float Height = 4.5f;
    const float Depth = 1.9f;
    const float FreezerBottom = 3.2f;

    /// <summary>Creates a fridge-freezer with two doors that open.</summary>
    public static Toy Create(Colour colour)
    {
        const float DoorGap = .03f;
        var model = ToyRig.Create(mesh =>
        {
            DrawCasing(mesh, colour);
            if (mesh.Level != DetailLevel.Far) FridgeShelves.Draw(mesh, Width - .4f, Depth - .45f);
        });
        AddDoor(FridgeDoor, bottom: .22f, top: FreezerBottom - DoorGap, DrawHeart);
        AddDoor(FreezerDoor, bottom: FreezerBottom + DoorGap, top: Height - .04f);
        return new()
        {
            Name = "Fridge",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .7f, (pose, open) =>
            {
                pose.Rotate(FridgeDoor, y: -108 * open);
                pose.Rotate(FreezerDoor, y: -70 * open);
            }),
            Sockets =
            [
                Socket.Hold("Low shelf", new(0, FridgeShelves.LowHeight, 0)),
                Socket.Hold("Middle shelf", new(0, FridgeShelves.MiddleHeight, 0)),
                Socket.Hold("High shelf", new(0, FridgeShelves.HighHeight, 0)),
                Socket.Hold("Top", new(0, Height, 0)),
            ],
        };

        void AddDoor(Joint joint, float bottom, float top, Action<MeshBuilder>? drawDecoration = null)
        {
            const float HingeX = Width / 2 - .06f;
            model.AddMovingPart(joint, new(HingeX, bottom, -Depth / 2 - .02f), mesh =>
            {
                using var _ = mesh.PushTransform(-HingeX, 0, 0);
                DrawDoor(mesh, height: top - bottom, colour.Mix(Palette.Milk, .1f));
                drawDecoration?.Invoke(mesh);
            });
        }
    }

    static void DrawDoor(MeshBuilder mesh, float height, Colour colour)
    {
        const float HandleX = -Width / 2 + .32f;
        mesh.SetPaint(colour).AddStandingBox(new(Width - .04f, height, .36f), edgeRadius: .16f, steps: 4);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .07f, segments: 8, new(HandleX, height * .3f, -.14f),
            new(HandleX, height * .34f, -.32f), new(HandleX, height * .66f, -.32f), new(HandleX, height * .7f, -.14f));
    }

    static void DrawHeart(MeshBuilder mesh) => mesh.SetPaint(Palette.Poppy)
        .AddExtruded(new Vector3(.35f, 1.9f, -.2f), Symbols.CreateHeart(mesh, radius: .2f), thickness: .08f, edgeRadius: .03f);

    static void DrawCasing(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.ForBothSides(Width / 2 - .1f, x => mesh.AddStandingBox(x, .1f, 0, size: new(.22f, Height - .15f, Depth), edgeRadius: .1f));
        mesh.AddStandingBox(0, .1f, Depth / 2 - .1f, size: new(Width - .2f, Height - .2f, .18f), edgeRadius: .05f);
        foreach (float y in stackalloc[] { .1f, FreezerBottom - .05f, Height - .3f })
            mesh.AddStandingBox(0, y, 0, size: new(Width - .04f, .24f, Depth), edgeRadius: .1f);
        mesh.SetPaint(Palette.Milk)
            .AddStandingBox(0, .3f, Depth / 2 - .26f, size: new(Width - .4f, FreezerBottom - .3f, .06f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Materials.BlackPlastic);
        mesh.ForBothSides(Width / 2 - .3f, x => mesh.AddStandingBox(x, 0, -.6f, size: new(.3f, .14f, .3f), edgeRadius: .05f, steps: 1));
    }
}
