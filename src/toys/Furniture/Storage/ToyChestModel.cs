namespace Toybox.Toys.Furniture;

/// <summary>3D model of a toy chest full of bricks, with a lid that opens.</summary>
static class ToyChestModel
{
    const float Width = 3.2f;
    const float Height = 1.5f;
    const float Depth = 1.9f;

    /// <summary>Creates a toy chest full of bricks, with a lid that opens.</summary>
    public static Toy Create(Colour colour, Colour trim)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawBody(mesh, colour, trim);
            if (mesh.Level != DetailLevel.Far) DrawBricks(mesh);
        });
        model.AddMovingPart(Joint.Lid, new(0, Height + .1f, Depth / 2), mesh => DrawLid(mesh.SetPaint(colour.Mix(trim, .25f))));
        return new()
        {
            Name = "Toy chest",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 104 * open)),
            Sockets = [Socket.Hold("Inside", new(0, .6f, 0))],
        };
    }

    static void DrawBody(MeshBuilder mesh, Colour colour, Colour trim)
    {
        OpenBox.Draw(mesh.SetPaint(colour), Width, Height, Depth, thickness: .2f);
        mesh.SetPaint(trim);
        mesh.ForBothSides(Width / 2 - .1f, x => mesh.AddBox(x, Height, 0, size: new(.34f, .2f, Depth + .14f), edgeRadius: .09f));
        mesh.ForBothSides(Depth / 2 - .1f, z => mesh.AddBox(0, Height, z, size: new(Width + .14f, .2f, .34f), edgeRadius: .09f));
        var flower = Garden.CreatePetals(mesh, 5, inner: .2f, outer: .46f);
        mesh.AddExtruded(new Vector3(0, .74f, -Depth / 2 - .02f), flower, thickness: .14f, edgeRadius: .05f);
    }

    static void DrawLid(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, 0, -Depth / 2))
            mesh.AddStandingBox(new(Width + .16f, .32f, Depth + .16f), edgeRadius: .15f, steps: 3);
    }

    static void DrawBricks(MeshBuilder mesh)
    {
        var random = new Random(8);
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Carrot, Palette.Plum, Palette.Blossom, Palette.Lime];
        for (int i = 0; i < 10; i++)
        {
            int column = i % 4;
            int row = i / 4;
            var position = new Vector3(-1.05f + column * .7f, .62f + row * .2f, -.45f + row * .45f);
            using (mesh.PushTransform(position, random.Next(-30, 30), random.Next(-25, 25), random.Next(-30, 30), scale: .62f))
                mesh.SetPaint(colours[i % colours.Length]).AddBrick(width: column == 1 ? 2 : 1, depth: 1);
        }
    }
}
