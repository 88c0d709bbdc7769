namespace Toybox.Toys.Furniture;

/// <summary>Model of a chest full of bricks, with a lid that opens.</summary>
static class ToyChestModel
{
    static readonly BrickPile bricks =
        new(Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Carrot, Palette.Plum, Palette.Blossom, Palette.Lime)
        {
            Count = 10,
            FirstPosition = new(-1.05f, .62f, -.45f),
            Spacing = new(.7f, .2f, .45f),
            MaxAngles = (Yaw: 30, Pitch: 25, Roll: 30),
            Scale = .62f,
        };

    /// <summary>Creates a chest full of bricks, with a lid that opens.</summary>
    public static Toy Create(Colour colour, Colour trim)
    {
        const float Width = 3.2f;
        const float Height = 1.5f;
        const float Depth = 1.9f;
        var model = Bodywork.CreateStandingRig(DrawBody);
        model.AddMovingPart(Joint.Lid, new(0, Height + .1f, Depth / 2), DrawLid);
        return new()
        {
            Name = "Toy chest",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 104 * open)),
            Sockets = [Socket.Hold("Inside", new(0, .6f, 0))],
        };

        void DrawBody(MeshBuilder mesh)
        {
            OpenBox.Draw(mesh.SetPaint(colour), Width, Height, Depth, thickness: .2f);
            mesh.SetPaint(trim);
            mesh.ForBothSides(Width / 2 - .1f, x => mesh.AddBox(x, Height, 0, new(.34f, .2f, Depth + .14f), edgeRadius: .09f));
            foreach (float z in stackalloc[] { -Depth / 2 + .1f, Depth / 2 - .1f })
                mesh.AddBox(0, Height, z, new(Width + .14f, .2f, .34f), edgeRadius: .09f);
            using (mesh.PushTransform(0, .74f, -Depth / 2 - .02f))
                mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .2f, outer: .46f), thickness: .14f, edgeRadius: .05f);
            if (mesh.Level != DetailLevel.Far) bricks.Draw(mesh);
        }

        void DrawLid(MeshBuilder mesh)
        {
            using (mesh.PushTransform(0, 0, -Depth / 2))
                mesh.SetPaint(colour.Mix(trim, .25f)).AddStandingBox(new(Width + .16f, .32f, Depth + .16f), edgeRadius: .15f, steps: 3);
        }
    }
}
