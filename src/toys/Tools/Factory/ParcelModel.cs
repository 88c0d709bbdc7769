namespace Toybox.Toys.Tools;

/// <summary>3D model of a parcel.</summary>
static class ParcelModel
{
    const Joint LeftFlap = Joint.ArmLeft;
    const Joint RightFlap = Joint.ArmRight;

    /// <summary>Creates a parcel with flaps that open at the top.</summary>
    public static Toy Create(Colour paper, Colour tape)
    {
        const float Width = 1.2f;
        const float Height = .85f;
        const float Depth = .9f;
        var model = ToyRig.Create(DrawBox);
        AddFlap(LeftFlap, side: -1);
        AddFlap(RightFlap, side: 1);
        return new()
        {
            Name = "Parcel",
            RiggedModel = model,
            Sockets = [Socket.Hold("Inside", new(0, .08f, 0))],
            Controller = WorkControllers.CreateOpenable(seconds: .6f, static (pose, open) =>
            {
                pose.Rotate(LeftFlap, z: 128 * open);
                pose.Rotate(RightFlap, z: -128 * open);
            }),
        };

        void DrawBox(MeshBuilder mesh)
        {
            mesh.Paint = paper.WithGloss(.15f);
            OpenBox.Draw(mesh, Width, Height, Depth, thickness: .06f);
            mesh.Paint = tape.WithGloss(.4f);
            mesh.AddBox(0, Height * .5f, -Depth / 2, size: new(.17f, Height, .03f), edgeRadius: .01f, steps: 1);
            mesh.Paint = Palette.Milk.WithGloss(.15f);
            mesh.AddBox(.32f, .3f, -Depth / 2, size: new(.36f, .26f, .03f), edgeRadius: .01f, steps: 1);
            mesh.Paint = Palette.Poppy;
            mesh.AddExtruded(new(.4f, .35f, -Depth / 2 - .02f), Symbols.CreateHeart(mesh, radius: .07f), thickness: .02f,
                edgeRadius: .006f);
        }

        void AddFlap(Joint joint, float side)
        {
            model.AddMovingPart(joint, new(side * Width / 2, Height, 0), mesh =>
            {
                mesh.Paint = paper.Mix(Palette.Milk, .1f).WithGloss(.15f);
                mesh.AddBox(-side * Width / 4, 0, 0, size: new(Width / 2 - .01f, .05f, Depth), edgeRadius: .02f, steps: 1);
                mesh.Paint = tape.WithGloss(.4f);
                mesh.AddBox(-side * (Width / 2 - .045f), .02f, 0, size: new(.085f, .03f, Depth + .02f), edgeRadius: .01f, steps: 1);
            });
        }
    }
}
