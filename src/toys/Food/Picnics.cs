namespace Toybox.Toys.Food;

/// <summary>Models of picnic items, such as a blanket and a lunch box.</summary>
static class Picnics
{
    static readonly Colour wicker = Palette.Straw.Mix(Palette.Cocoa, .3f);

    /// <summary>Creates a picnic basket with a cloth and two lids that open.</summary>
    public static Toy CreateBasket(Colour cloth)
    {
        const float OpeningAngle = 76;
        var model = Bodywork.CreateStandingRig(DrawBasket);
        AddLid(Joint.ArmLeft, side: -1);
        AddLid(Joint.ArmRight, side: 1);
        return new()
        {
            Name = "Picnic basket",
            RiggedModel = model,
            Sockets = [Socket.Hold("Inside", new(0, .3f, 0)), Socket.Hold("Grip", new(0, 1.9f, 0))],
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) =>
            {
                pose.Rotate(Joint.ArmLeft, z: -OpeningAngle * open);
                pose.Rotate(Joint.ArmRight, z: OpeningAngle * open);
            }),
        };

        void AddLid(Joint joint, float side) => model.AddMovingPart(joint, new(side * .1f, 1, 0), mesh =>
        {
            mesh.SetPaint(wicker.Mix(Palette.Cocoa, .1f).WithGloss(.3f))
                .AddBox(side * .42f, .04f, 0, new(.82f, .12f, 1.12f), edgeRadius: .05f);
            mesh.SetPaint(cloth.WithGloss(.1f)).AddBox(side * .44f, -.03f, 0, new(.9f, .06f, 1.18f), edgeRadius: .025f);
        });
    }

    static void DrawBasket(MeshBuilder mesh)
    {
        const float RowSpacing = .2f, Widening = .05f;
        for (int row = 0; row < 5; row++)
        {
            mesh.Paint = wicker.Mix(row % 2 == 0 ? Palette.Milk : Palette.Cocoa, .12f).WithGloss(.3f);
            using (mesh.PushTransform(0, row * RowSpacing, 0))
                Storage.DrawOpenBox(mesh, 1.55f + row * Widening, height: RowSpacing + .01f, .95f + row * Widening, thickness: .12f);
        }
        mesh.SetPaint(Palette.Poppy).AddSphere(new(-.45f, .7f, .05f), radius: .24f, detail: 5);
        mesh.SetPaint(Breads.Golden).AddTube(radius: .15f, segments: 9, new(.05f, .72f, .1f), new(.6f, .8f, .05f));
        var handle = Angle.DirectionsBetween(180, 0, steps: 10)
            .Select(direction => new Vector3(0, .85f + direction.Y * 1.05f, direction.X * .56f));
        mesh.SetPaint(wicker.WithGloss(.3f)).AddTube(radius: .075f, segments: 8, [.. handle]);
    }

    public static void DrawBlanket(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const int SquaresPerSide = 6;
        const float SquareSize = .62f;
        for (int column = 0; column < SquaresPerSide; column++)
            for (int row = 0; row < SquaresPerSide; row++)
            {
                // Woven check pattern: stripes in two colours mix where they cross.
                Colour columnColour = column % 2 == 0 ? colour : secondColour;
                Colour rowColour = row % 2 == 0 ? colour : secondColour;
                mesh.Paint = columnColour.Mix(rowColour, .5f).WithGloss(.05f);
                mesh.AddStandingBox(GetCentre(column), 0, GetCentre(row),
                    new(SquareSize + .01f, .08f, SquareSize + .01f), edgeRadius: .03f, steps: 1);
            }

        static float GetCentre(int square) => (square - (SquaresPerSide - 1) / 2f) * SquareSize;
    }

    /// <summary>Creates a filled lunch box with a lid that can be opened.</summary>
    public static Toy CreateLunchBox(Colour colour)
    {
        var model = Bodywork.CreateStandingRig(mesh => DrawPackedBox(mesh, colour));
        model.AddMovingPart(Joint.Lid, new(0, .56f, .46f), mesh => DrawLunchBoxLid(mesh, colour));
        return new()
        {
            Name = "Lunch box",
            RiggedModel = model,
            Sockets = [Socket.Hold("Inside", new(0, .1f, 0)), Socket.Hold("Grip", new(0, .9f, 0), Joint.Lid)],
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 108 * open)),
        };
    }

    /// <summary>Draws a lunch box with two compartments, which contain a sandwich, and a tomato with a carrot.</summary>
    static void DrawPackedBox(MeshBuilder mesh, Colour colour)
    {
        Storage.DrawOpenBox(mesh.SetPaint(colour), width: 1.5f, height: .55f, depth: 1, thickness: .1f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .4f)).AddStandingBox(.12f, .08f, 0, new(.06f, .38f, .85f), edgeRadius: .02f, steps: 1);
        mesh.DrawAt(new(-.32f, .1f, -.02f), DrawSandwich);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(.43f, .32f, .16f), radius: .21f, detail: 5);
        mesh.SetPaint(Palette.Carrot).AddTube(radius: .09f, segments: 8, new(.3f, .24f, -.3f), new(.56f, .26f, -.24f));
    }

    static void DrawSandwich(MeshBuilder mesh)
    {
        Vector3 slice = new(.66f, .16f, .7f);
        mesh.SetPaint(Breads.Crumb).AddStandingBox(slice, edgeRadius: .05f);
        mesh.SetPaint(Palette.Lime).AddStandingBox(0, .15f, 0, new(.7f, .07f, .74f), edgeRadius: .03f);
        mesh.SetPaint(Breads.Crumb).AddStandingBox(0, .21f, 0, slice, edgeRadius: .05f);
    }

    static void DrawLunchBoxLid(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, 0, -.46f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .15f)).AddStandingBox(new(1.54f, .22f, 1.04f), edgeRadius: .09f, steps: 3);
        mesh.SetPaint(Palette.Milk)
            .AddTube(radius: .05f, segments: 7, new(-.25f, .2f, 0), new(-.22f, .36f, 0), new(.22f, .36f, 0), new(.25f, .2f, 0));
    }

    /// <summary>Draws a vacuum flask whose lid is a cup.</summary>
    public static void DrawFlask(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddRevolved(segments: 24, edgeRadius: .06f, new(0, 0), new(.25f, 0), new(.25f, .8f), new(.2f, .88f), new(0, .88f));
        mesh.SetPaint(Kitchens.Steel).AddRevolved(new(0, .12f, 0), segments: 24, edgeRadius: .02f,
            new(.24f, 0), new(.265f, 0), new(.265f, .07f), new(.24f, .07f));
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(new(0, .84f, 0), segments: 22, edgeRadius: .04f, new(0, 0), new(.21f, 0), new(.19f, .3f), new(0, .3f));
        mesh.AddTube(radius: .035f, segments: 7, new(.19f, 1.06f, 0), new(.32f, 1.04f, 0), new(.32f, .93f, 0), new(.2f, .9f, 0));
    }
}
