using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Food;

/// <summary>Models of picnic items and of food for pets.</summary>
static class Picnics
{
    static readonly Colour wicker = Palette.Straw.Mix(Palette.Cocoa, .3f);

    /// <summary>Creates a picnic basket with a cloth and two lids that open.</summary>
    public static Toy CreateBasket(Colour cloth)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBasket));
        AddLid(Joint.ArmLeft, side: -1);
        AddLid(Joint.ArmRight, side: 1);
        return new()
        {
            Name = "Picnic basket",
            RiggedModel = model,
            Sockets =
            [
                new(SocketKind.Hold, new(0, .3f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, 1.9f, 0), ParentJoint: Joint.Body, CustomName: "Grip"),
            ],
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) =>
            {
                pose.Rotate(Joint.ArmLeft, z: -76 * open);
                pose.Rotate(Joint.ArmRight, z: 76 * open);
            }),
        };

        void AddLid(Joint joint, float side)
        {
            model.AddBone(joint, Joint.Body, new(side * .1f, 1, 0));
            model.AddPart(joint, Model.Create(mesh =>
            {
                mesh.SetPaint(wicker.Mix(Palette.Cocoa, .1f).WithGloss(.3f))
                    .AddBox(side * .42f, .04f, 0, new(.82f, .12f, 1.12f), edgeRadius: .05f);
                mesh.SetPaint(cloth.WithGloss(.1f)).AddBox(side * .44f, -.03f, 0, new(.9f, .06f, 1.18f), edgeRadius: .025f);
            }));
        }
    }

    static void DrawBasket(MeshBuilder mesh)
    {
        for (int row = 0; row < 5; row++)
        {
            mesh.Paint = wicker.Mix(row % 2 == 0 ? Palette.Milk : Palette.Cocoa, .12f).WithGloss(.3f);
            using (mesh.PushTransform(0, row * .2f, 0))
                Storage.DrawOpenBox(mesh, 1.55f + row * .05f, height: .21f, .95f + row * .05f, thickness: .12f);
        }
        DrawPicnicFood(mesh);
        DrawBasketHandle(mesh);
    }

    static void DrawPicnicFood(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddSphere(new(-.45f, .7f, .05f), radius: .24f, detail: 5);
        mesh.SetPaint(Breads.Golden).AddTube(radius: .15f, segments: 9, new(.05f, .72f, .1f), new(.6f, .8f, .05f));
    }

    static void DrawBasketHandle(MeshBuilder mesh) => mesh.SetPaint(wicker.WithGloss(.3f)).AddTube(radius: .075f, segments: 8,
        [.. Angle.DirectionsBetween(180, 0, steps: 10)
            .Select(direction => new Vector3(0, .85f + direction.Y * 1.05f, direction.X * .56f))]);

    public static void DrawBlanket(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const int Count = 6;
        const float SquareSize = .62f;
        for (int x = 0; x < Count; x++)
            for (int z = 0; z < Count; z++)
            {
                Colour square = (x % 2 + z % 2) switch { 0 => colour, 1 => colour.Mix(secondColour, .5f), _ => secondColour };
                mesh.Paint = square.WithGloss(.05f);
                mesh.AddStandingBox((x - 2.5f) * SquareSize, 0, (z - 2.5f) * SquareSize,
                    new(SquareSize + .01f, .08f, SquareSize + .01f), edgeRadius: .03f, steps: 1);
            }
    }

    public static Toy CreateLunchBox(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawPackedBox(mesh, colour)));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .56f, .46f));
        model.AddPart(Joint.Lid, Model.Create(mesh => DrawLunchBoxLid(mesh, colour)));
        return new()
        {
            Name = "Lunch box", RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 108 * open)),
            Sockets =
            [
                new(SocketKind.Hold, new(0, .1f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, .9f, 0), ParentJoint: Joint.Lid, CustomName: "Grip"),
            ],
        };
    }

    static void DrawPackedBox(MeshBuilder mesh, Colour colour)
    {
        Storage.DrawOpenBox(mesh.SetPaint(colour), width: 1.5f, height: .55f, depth: 1, thickness: .1f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .4f)).AddStandingBox(.12f, .08f, 0, new(.06f, .38f, .85f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Breads.Crumb).AddStandingBox(-.32f, .1f, -.02f, new(.66f, .16f, .7f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Lime).AddStandingBox(-.32f, .25f, -.02f, new(.7f, .07f, .74f), edgeRadius: .03f);
        mesh.SetPaint(Breads.Crumb).AddStandingBox(-.32f, .31f, -.02f, new(.66f, .16f, .7f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(.43f, .32f, .16f), radius: .21f, detail: 5);
        mesh.SetPaint(Palette.Carrot).AddTube(radius: .09f, segments: 8, new(.3f, .24f, -.3f), new(.56f, .26f, -.24f));
    }

    static void DrawLunchBoxLid(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, 0, -.46f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .15f)).AddStandingBox(new(1.54f, .22f, 1.04f), edgeRadius: .09f, steps: 3);
        mesh.SetPaint(Palette.Milk)
            .AddTube(radius: .05f, segments: 7, new(-.25f, .2f, 0), new(-.22f, .36f, 0), new(.22f, .36f, 0), new(.25f, .2f, 0));
    }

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

    // For pets

    /// <summary>Draws a bowl of water for a pet.</summary>
    public static void DrawWaterBowl(MeshBuilder mesh, Colour bowl)
    {
        DrawPetBowl(mesh, bowl);
        mesh.SetPaint(Kitchens.Water).AddRevolved(new(0, .3f, 0), segments: 24, edgeRadius: .01f, new(.45f, 0), new(0, .02f));
    }

    /// <summary>Draws a bowl that is heaped with pet food.</summary>
    public static void DrawFoodBowl(MeshBuilder mesh, Colour bowl, Colour food)
    {
        DrawPetBowl(mesh, bowl);
        var random = new Random(2);
        foreach (var direction in Sdf.PointsOnSphere(mesh.Level == DetailLevel.Near ? 22 : 10, minHeight: .1f))
        {
            mesh.Paint = food.Mix(Palette.Cocoa, random.NextSingle() * .35f).WithGloss(.2f);
            mesh.AddSphere(new(direction.X * .36f, .26f + direction.Y * .17f, direction.Z * .36f),
                new Vector3(.085f, .065f, .085f), detail: 2);
        }
        mesh.AddSphere(new(0, .27f, 0), new Vector3(.38f, .13f, .38f), detail: 4);
    }

    /// <summary>Draws an empty bowl for a pet, with a bone on its front.</summary>
    static void DrawPetBowl(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .06f,
            new(0, 0), new(.68f, 0), new(.5f, .36f), new(.44f, .36f), new(.4f, .28f), new(0, .26f));
        using (mesh.PushTransform(new Vector3(0, .19f, -.58f), pitch: 26, scale: .13f)) DrawBone(mesh, Palette.Milk);
    }

    /// <summary>Draws a bone along the x axis, two units wide.</summary>
    public static void DrawBone(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.4f)).AddTube(segments: 14, t => .2f + .12f * MathF.Pow(2 * t - 1, 4),
            new(-.85f, 0, 0), new(0, 0, 0), new(.85f, 0, 0));
        mesh.ForBothSides(.9f, x =>
        {
            foreach (float y in stackalloc[] { -.22f, .22f }) mesh.AddSphere(new(x, y, 0), radius: .29f, detail: 5);
        });
    }

    public static void DrawSeedBall(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .3f).WithGloss(.2f)).AddSphere(new(0, .3f, 0), radius: .3f, detail: 6);
        Colour[] seeds = [Palette.Honey, Palette.Cocoa, Palette.Milk, Palette.Night];
        if (mesh.Level != DetailLevel.Far)
            foreach (var (i, direction) in Sdf.PointsOnSphere(46).Index())
                mesh.SetPaint(seeds[i % 4]).AddDot(new Vector3(0, .3f, 0) + direction * .3f, direction, radius: .045f, detail: 2);
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .02f, segments: 5, new(0, .58f, 0), new(.03f, .85f, 0), new(0, 1.05f, 0));
    }
}
