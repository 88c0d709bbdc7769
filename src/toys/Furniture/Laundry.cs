using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Furniture;

/// <summary>Models of a washing machine, a laundry basket and towels.</summary>
static class Laundry
{
    const float DrumHeight = .86f;
    const float DrumRadius = .66f;

    /// <summary>Creates a washing machine with clothes that spin behind its round window.</summary>
    public static Toy CreateWashingMachine(Colour colour)
    {
        const float Front = -Kitchens.Depth / 2;
        const float HingeX = .74f;
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            DrawCasing(mesh.SetPaint(colour));
            mesh.DrawAt(new(0, Kitchens.Height - .24f, Front - .06f), DrawControls);
            using (mesh.PushTransform(0, DrumHeight, Front + .26f))
                mesh.SetPaint(Kitchens.Dark).AddUprightDisc(DrumRadius, thickness: .04f, edgeRadius: .01f, segments: 24);
        });
        model.AddMovingPart(Joint.Rotor, new(0, DrumHeight, Front + .14f), DrawSpinningClothes);
        model.AddMovingPart(Joint.DoorRight, new(HingeX, DrumHeight, Front - .03f), mesh => mesh.DrawAt(new(-HingeX, 0, 0), DrawWindow));
        return new()
        {
            Name = "Washing machine",
            RiggedModel = model,
            Sockets = [Socket.Hold("Inside", new(0, .5f, -.5f)), Socket.Hold("Top", new(0, Kitchens.Height, 0))],
            Controller = WorkControllers.CreateWorking(Loop("Washing machine", seconds: 2,
                Rotate(Joint.Rotor, z: Spin(turns: 1)),
                Rotate(Joint.Body, z: Swing(.6f, cycles: 12)))),
        };

        static void DrawCasing(MeshBuilder mesh)
        {
            const float Width = Kitchens.Width, Height = Kitchens.Height, Bottom = .04f;
            var front = mesh.CreateRoundedRectangle(.1f, -Width / 2, Bottom, Width / 2, Height);
            var opening = Outline.Circle(new(0, DrumHeight), radius: .64f, mesh.GetStepCount(32, min: 14));
            mesh.AddExtruded(new Vector3(0, 0, Front + .12f), front, thickness: .24f, edgeRadius: .08f, opening);
            mesh.AddStandingBox(0, Bottom, .2f, new(Width - .04f, Height - .06f, Kitchens.Depth - .4f), edgeRadius: .08f);
        }
    }

    /// <summary>Draws the control panel of a washing machine, with a dial and three lamps.</summary>
    static void DrawControls(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Sky, .35f))
            .AddStandingBox(0, -.16f, .05f, new(Kitchens.Width - .14f, .32f, .1f), edgeRadius: .04f);
        using (mesh.PushTransform(.72f, 0, 0))
            mesh.SetPaint(Palette.Poppy).AddUprightDisc(radius: .13f, thickness: .12f, edgeRadius: .04f, segments: 18);
        mesh.SetPaint(Palette.Honey);
        foreach (float x in stackalloc[] { -.85f, -.63f, -.41f }) mesh.AddSphere(new(x, 0, 0), radius: .06f, detail: 3);
    }

    static void DrawSpinningClothes(MeshBuilder mesh)
    {
        Colour[] clothes = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Milk, Palette.Blossom];
        foreach (var (i, direction) in Angle.Directions(clothes.Length).Index())
        {
            Vector3 centre = new(direction * .34f, 0);
            Vector4 upperFold = new(centre + new Vector3(-.08f, .12f, 0), .13f);
            Vector4 lowerFold = new(centre + new Vector3(.13f, -.05f, 0), .13f);
            mesh.SetPaint(clothes[i].WithGloss(.1f)).AddMetaballs([new(centre, .2f), lowerFold, upperFold], blendDistance: .1f, detail: 5);
        }
    }

    static void DrawWindow(MeshBuilder mesh)
    {
        mesh.SetPaint(Kitchens.Steel).AddUprightRing(DrumRadius, thickness: .11f, segments: 32);
        mesh.SetPaint(Palette.Ocean).AddBox(-.72f, 0, -.08f, new(.16f, .34f, .14f), edgeRadius: .06f);
    }

    /// <summary>Draws a laundry basket full of clothes.</summary>
    public static void DrawLaundryBasket(MeshBuilder mesh, Colour colour)
    {
        const float RowHeight = .23f, Widening = .035f;
        for (int row = 0; row < 6; row++)
        {
            float radius = .62f + row * Widening;
            mesh.Paint = colour.Mix(Palette.Milk, row % 2 * .3f).WithGloss(.4f);
            mesh.AddRevolved(new(0, row * RowHeight, 0), segments: 26, edgeRadius: .05f,
                new(.5f, 0), new(radius, 0), new(radius + .02f, RowHeight + .01f), new(.5f, RowHeight + .01f));
        }
        mesh.SetPaint(colour).AddCylinder(radius: .6f, height: .08f, edgeRadius: .02f, segments: 22);
        DrawClothes(mesh);
        DrawHangingSock(mesh.SetPaint(Palette.Poppy.WithGloss(.1f)));
    }

    static void DrawClothes(MeshBuilder mesh)
    {
        Colour[] clothes = [Palette.Sky, Palette.Poppy, Palette.Milk, Palette.Honey];
        foreach (var (i, direction) in Angle.Directions(clothes.Length, startAngle: 30).Index())
        {
            Vector4 heap = new((direction * .3f).AtHeight(1.3f), .3f);
            Vector4 outerFold = new((direction * .48f).AtHeight(1.42f), .2f);
            Vector4 innerFold = new(direction.X * .15f, 1.45f, direction.Y * .3f, .2f);
            mesh.SetPaint(clothes[i].WithGloss(.08f)).AddMetaballs([heap, outerFold, innerFold], blendDistance: .15f, detail: 6);
        }
    }

    static void DrawHangingSock(MeshBuilder mesh) => mesh.AddTaperedTube(startRadius: .1f, endRadius: .12f, segments: 8,
        new(-.45f, 1.5f, -.5f), new(-.62f, 1.35f, -.72f), new(-.6f, 1.02f, -.78f), new(-.78f, .95f, -.85f));

    /// <summary>Draws a stack of three rolled towels.</summary>
    public static void DrawTowels(MeshBuilder mesh, Colour first, Colour second, Colour third)
    {
        DrawRolledTowel(mesh, x: -.3f, y: .28f, first);
        DrawRolledTowel(mesh, x: .3f, y: .28f, second);
        DrawRolledTowel(mesh, x: 0, y: .76f, third);
    }

    static void DrawRolledTowel(MeshBuilder mesh, float x, float y, Colour colour)
    {
        const float Length = 1.1f;
        using var _ = mesh.PushTransform(new Vector3(x, y, Length / 2), pitch: -90);
        mesh.SetPaint(colour.WithGloss(.05f)).AddCylinder(radius: .29f, Length, edgeRadius: .08f, segments: 22);
        var spiral = Enumerable.Range(0, 18).Select(i => (Angle.Direction(i * 50) * (.03f + i * .0125f)).AtHeight(Length));
        mesh.SetPaint(colour.Mix(Palette.Milk, .4f).WithGloss(.05f)).AddTube(radius: .025f, segments: 5, [.. spiral]);
    }

    /// <summary>Draws a towel on a rail. The rail is at the origin.</summary>
    public static void DrawHungTowel(MeshBuilder mesh, Colour colour, Colour stripe)
    {
        const float StripeHeight = .34f;
        mesh.SetPaint(Kitchens.Steel)
            .AddTube(radius: .06f, segments: 8, new(-.95f, 0, .25f), new(-.95f, 0, 0), new(.95f, 0, 0), new(.95f, 0, .25f));
        foreach (var (i, stripeColour) in new[] { colour, colour, colour, stripe, colour }.Index())
            mesh.SetPaint(stripeColour.WithGloss(.05f))
                .AddBox(0, -.12f - i * StripeHeight, -.07f, new(1.45f, StripeHeight + .02f, .12f), edgeRadius: .045f);
        mesh.SetPaint(colour.WithGloss(.05f)).AddBox(0, -.45f, .08f, new(1.42f, 1.1f, .1f), edgeRadius: .045f);
        mesh.AddBox(0, .06f, 0, new(1.45f, .1f, .26f), edgeRadius: .05f);
    }
}
