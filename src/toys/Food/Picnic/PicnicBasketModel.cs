using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a picnic basket with two lids that open.</summary>
static class PicnicBasketModel
{
    static readonly Colour wicker = Palette.Straw.Mix(Palette.Cocoa, .3f);

    /// <summary>Creates a cloth-lined picnic basket with two lids that open.</summary>
    public static Toy Create(Colour cloth)
    {
        const float OpeningAngle = 76;
        var model = ToyRig.Create(DrawBasket);
        AddLid(Joint.ArmLeft, side: -1);
        AddLid(Joint.ArmRight, side: 1);
        return new()
        {
            Name = "Picnic basket",
            RiggedModel = model,
            Sockets = [Socket.Hold("Inside", new(0, .3f, 0)), Socket.Hold("Grip", new(0, 1.9f, 0))],
            Controller = WorkControllers.CreateOpenable(seconds: .7f, (pose, open) =>
            {
                pose.Rotate(Joint.ArmLeft, z: -OpeningAngle * open);
                pose.Rotate(Joint.ArmRight, z: OpeningAngle * open);
            }),
        };

        void AddLid(Joint joint, float side) => model.AddMovingPart(joint, new(side * .1f, 1, 0), mesh =>
        {
            mesh.SetPaint(wicker.Mix(Palette.Cocoa, .1f).WithGloss(.3f))
                .AddBox(side * .42f, .04f, 0, size: new(.82f, .12f, 1.12f), edgeRadius: .05f);
            mesh.SetPaint(cloth.WithGloss(.1f)).AddBox(side * .44f, -.03f, 0, size: new(.9f, .06f, 1.18f), edgeRadius: .025f);
        });
    }

    static void DrawBasket(MeshBuilder mesh)
    {
        const float RowSpacing = .2f, Widening = .05f;
        for (int row = 0; row < 5; row++)
        {
            mesh.Paint = wicker.Mix(row % 2 == 0 ? Palette.Milk : Palette.Cocoa, .12f).WithGloss(.3f);
            using (mesh.PushTransform(0, row * RowSpacing, 0))
                OpenBox.Draw(mesh, 1.55f + row * Widening, height: RowSpacing + .01f, .95f + row * Widening, thickness: .12f);
        }
        mesh.SetPaint(Palette.Poppy).AddSphere(new(-.45f, .7f, .05f), radius: .24f, detail: 5);
        mesh.SetPaint(GoldenCrust).AddTube(radius: .15f, segments: 9, new(.05f, .72f, .1f), new(.6f, .8f, .05f));
        var handle = Angle.DirectionsBetween(180, 0, steps: 10)
            .Select(direction => new Vector3(0, .85f + direction.Y * 1.05f, direction.X * .56f));
        mesh.SetPaint(wicker.WithGloss(.3f)).AddTube(radius: .075f, segments: 8, [.. handle]);
    }
}
