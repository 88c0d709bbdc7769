namespace Toybox.Toys.Furniture;

/// <summary>3D model of a wardrobe with clothes inside.</summary>
static class WardrobeModel
{
    const float Width = 3.3f;
    const float Height = 4.7f;
    const float Depth = 1.7f;
    const float DoorWidth = Width / 2 - .16f;
    const float Floor = .5f;

    /// <summary>Creates a wardrobe with clothes inside and doors that open.</summary>
    public static Toy Create(Colour wood, Colour doors)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawBody(mesh.SetPaint(wood));
            if (mesh.Level != DetailLevel.Far) DrawContents(mesh);
        });
        Vector3 hinge = new(Width / 2 - .14f, Floor, -Depth / 2 + .06f);
        model.AddLimbPair(Joint.DoorRight, Joint.Body, hinge, Model.Create(mesh => DrawDoor(mesh, doors)),
            leftModel: Model.Create(mesh => DrawLeftDoor(mesh, doors)));
        return new()
        {
            Name = "Wardrobe",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .8f, (pose, open) => pose.RotatePair(JointPair.Doors, y: -112 * open)),
            Sockets = [Socket.Hold("Inside", new(0, Floor, -.1f))],
        };
    }

    static void DrawLeftDoor(MeshBuilder mesh, Colour colour)
    {
        using (mesh.PushScale(x: -1)) DrawDoor(mesh, colour);
    }

    static void DrawDoor(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(-DoorWidth / 2, 0, 0);
        mesh.SetPaint(colour).AddStandingBox(new(DoorWidth, Height - .85f, .2f), edgeRadius: .08f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .3f));
        DrawPanel(y: .3f, height: 1.1f);
        DrawPanel(y: 1.7f, height: 1.8f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-DoorWidth / 2 + .2f, 1.75f, -.2f), radius: .13f, detail: 5);

        void DrawPanel(float y, float height) =>
            mesh.AddStandingBox(0, y, -.1f, size: new(DoorWidth - .5f, height, .1f), edgeRadius: .05f);
    }

    static void DrawBody(MeshBuilder mesh)
    {
        mesh.ForBothSides(Width / 2 - .1f, x => mesh.AddStandingBox(x, .1f, 0, size: new(.2f, Height - .2f, Depth), edgeRadius: .08f));
        mesh.AddStandingBox(0, .1f, Depth / 2 - .1f, size: new(Width - .2f, Height - .2f, .16f), edgeRadius: .05f);
        mesh.AddStandingBox(0, .1f, 0, size: new(Width, Floor - .1f, Depth), edgeRadius: .09f);
        mesh.AddStandingBox(0, Height - .3f, -.05f, size: new(Width + .3f, .32f, Depth + .2f), edgeRadius: .13f, steps: 3);
        mesh.ForBothSides(Width / 2 - .35f, x =>
            mesh.AddTaperedCylinder(new(x, 0, -.5f), bottomRadius: .14f, topRadius: .2f, height: .16f, edgeRadius: .04f, segments: 12));
    }

    static void DrawContents(MeshBuilder mesh)
    {
        const float RailY = Height - .75f;
        mesh.SetPaint(Palette.Milk).AddCrossbar(radius: .06f, left: -Width / 2 + .2f, right: Width / 2 - .2f, segments: 7, RailY);
        DrawOnHanger(x: -1.02f, Palette.Blossom, HangingClothes.DrawDress);
        DrawOnHanger(x: -.34f, Palette.Ocean, HangingClothes.DrawCoat);
        DrawOnHanger(x: .34f, Palette.Honey, HangingClothes.DrawDress);
        DrawOnHanger(x: 1.02f, Palette.Leaf, HangingClothes.DrawCoat);
        DrawShoes(mesh);

        void DrawOnHanger(float x, Colour colour, Action<MeshBuilder> drawClothes)
        {
            using var _ = mesh.PushTransform(new Vector3(x, RailY - .05f, 0), yaw: 16);
            mesh.SetPaint(Palette.Straw).AddTube(radius: .04f, segments: 6, new(0, .1f, 0), new(0, -.12f, 0));
            drawClothes(mesh.SetPaint(colour.WithGloss(.1f)));
        }
    }

    static void DrawShoes(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy);
        foreach (float x in stackalloc[] { -.7f, -.2f })
            mesh.AddStandingBox(x, Floor, -.1f, size: new(.42f, .26f, .75f), edgeRadius: .12f);
    }
}
