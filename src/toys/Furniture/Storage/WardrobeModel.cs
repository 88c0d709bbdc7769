namespace Toybox.Toys.Furniture;

/// <summary>Model of a wardrobe with clothes inside.</summary>
static class WardrobeModel
{
    /// <summary>Creates a wardrobe with clothes inside.</summary>
    public static Toy Create(Colour wood, Colour doors)
    {
        const float Width = 3.3f;
        const float Height = 4.7f;
        const float Depth = 1.7f;
        const float LeafWidth = Width / 2 - .16f;
        const float Floor = .5f;
        const float RailHeight = Height - .75f;
        var model = ToyRig.Create(DrawBody);
        model.AddLimbPair(Joint.DoorRight, Joint.Body, new(Width / 2 - .14f, Floor, -Depth / 2 + .06f), CreateLeaf(left: false),
            leftModel: CreateLeaf(left: true));
        return new()
        {
            Name = "Wardrobe",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .8f, (pose, open) => pose.RotatePair(JointPair.Doors, y: -112 * open)),
            Sockets = [Socket.Hold("Inside", new(0, Floor, -.1f))],
        };

        Model CreateLeaf(bool left) => Model.Create(mesh =>
        {
            using var mirroring = mesh.PushScale(left ? -1 : 1);
            using var hinge = mesh.PushTransform(-LeafWidth / 2, 0, 0);
            mesh.SetPaint(doors).AddStandingBox(new(LeafWidth, Height - .85f, .2f), edgeRadius: .08f);
            mesh.SetPaint(doors.Mix(Palette.Milk, .3f));
            mesh.AddStandingBox(0, .3f, -.1f, size: new(LeafWidth - .5f, 1.1f, .1f), edgeRadius: .05f);
            mesh.AddStandingBox(0, 1.7f, -.1f, size: new(LeafWidth - .5f, 1.8f, .1f), edgeRadius: .05f);
            mesh.SetPaint(Palette.Honey).AddSphere(new(-LeafWidth / 2 + .2f, 1.75f, -.2f), radius: .13f, detail: 5);
        });

        void DrawBody(MeshBuilder mesh)
        {
            mesh.Paint = wood;
            mesh.ForBothSides(Width / 2 - .1f, x => mesh.AddStandingBox(x, .1f, 0, size: new(.2f, Height - .2f, Depth), edgeRadius: .08f));
            mesh.AddStandingBox(0, .1f, Depth / 2 - .1f, size: new(Width - .2f, Height - .2f, .16f), edgeRadius: .05f);
            mesh.AddStandingBox(0, .1f, 0, size: new(Width, .4f, Depth), edgeRadius: .09f);
            mesh.AddStandingBox(0, Height - .3f, -.05f, size: new(Width + .3f, .32f, Depth + .2f), edgeRadius: .13f, steps: 3);
            mesh.ForBothSides(Width / 2 - .35f, x =>
                mesh.AddTaperedCylinder(new(x, 0, -.5f), bottomRadius: .14f, topRadius: .2f, height: .16f, edgeRadius: .04f, segments: 12));
            if (mesh.Level != DetailLevel.Far) DrawContents(mesh);
        }

        void DrawContents(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Milk)
                .AddCrossbar(radius: .06f, left: -Width / 2 + .2f, right: Width / 2 - .2f, segments: 7, y: RailHeight);
            AddClothes(x: -1.02f, Palette.Blossom, HangingClothes.DrawDress);
            AddClothes(x: -.34f, Palette.Ocean, HangingClothes.DrawCoat);
            AddClothes(x: .34f, Palette.Honey, HangingClothes.DrawDress);
            AddClothes(x: 1.02f, Palette.Leaf, HangingClothes.DrawCoat);
            mesh.SetPaint(Palette.Poppy);
            foreach (float x in stackalloc[] { -.7f, -.2f })
                mesh.AddStandingBox(x, Floor, -.1f, size: new(.42f, .26f, .75f), edgeRadius: .12f);

            void AddClothes(float x, Colour colour, Action<MeshBuilder> draw)
            {
                using var _ = mesh.PushTransform(new Vector3(x, Height - .8f, 0), yaw: 16);
                mesh.SetPaint(Palette.Straw).AddTube(radius: .04f, segments: 6, new(0, .1f, 0), new(0, -.12f, 0));
                draw(mesh.SetPaint(colour.WithGloss(.1f)));
            }
        }
    }
}
