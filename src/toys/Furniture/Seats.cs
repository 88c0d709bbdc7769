namespace Toybox.Toys.Furniture;

/// <summary>Draws seats that face the camera.</summary>
static class Seats
{
    /// <summary>Height of all seats above the floor, in units. Figures sit at this height.</summary>
    public const float Height = .84f;

    public static void DrawChair(MeshBuilder mesh, Colour wood, Colour cushion)
    {
        mesh.Paint = wood;
        foreach (float z in stackalloc[] { -.58f, .58f })
            mesh.ForBothSides(.62f, x =>
                mesh.AddRevolved(new(x, 0, z), segments: 12, edgeRadius: .05f, new(0, 0), new(.12f, 0), new(.15f, .62f), new(0, .62f)));
        mesh.AddStandingBox(0, .58f, 0, new(1.66f, .18f, 1.56f), edgeRadius: .08f);
        using (mesh.PushTransform(new Vector3(0, .66f, .68f), pitch: 6))
            mesh.AddExtruded(CreateBackrest(mesh, halfWidth: .78f, height: 1.6f), thickness: .2f, edgeRadius: .08f,
                Scenery.Symbols.CreateHeart(mesh, radius: .3f).At(0, 1.05f));
        mesh.SetPaint(cushion.WithGloss(.2f)).AddStandingBox(0, .72f, -.04f, new(1.42f, .16f, 1.3f), edgeRadius: .08f, steps: 3);
    }

    /// <summary>Draws a toddler's high chair with a tray.</summary>
    public static void DrawHighChair(MeshBuilder mesh, Colour frame, Colour seat)
    {
        DrawHighChairLegs(mesh, frame);
        DrawHighChairSeat(mesh, seat);
        DrawHighChairTray(mesh);
    }

    static void DrawHighChairLegs(MeshBuilder mesh, Colour frame)
    {
        mesh.Paint = frame;
        foreach (float z in stackalloc[] { -1f, 1f })
            mesh.ForBothSides(1,
                x => mesh.AddTube(radius: .11f, segments: 9, new(x * .95f, .11f, z * .85f), new(x * .66f, 1.5f, z * .55f)));
        mesh.AddBox(0, .72f, -.72f, new(1.75f, .16f, .3f), edgeRadius: .07f);
    }

    static void DrawHighChairSeat(MeshBuilder mesh, Colour seat)
    {
        mesh.Paint = seat;
        mesh.AddStandingBox(0, 1.42f, 0, new(1.62f, .2f, 1.5f), edgeRadius: .09f);
        using (mesh.PushTransform(new Vector3(0, 1.5f, .68f), pitch: 6))
            mesh.AddExtruded(CreateBackrest(mesh, halfWidth: .78f, height: 1.45f), thickness: .2f, edgeRadius: .08f);
        mesh.ForBothSides(.82f, x => mesh.AddBox(x, 1.98f, .05f, new(.16f, .2f, 1.3f), edgeRadius: .07f));
    }

    static void DrawHighChairTray(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddBox(0, 2.14f, -.78f, new(1.95f, .14f, .95f), edgeRadius: .06f);
        mesh.AddBox(0, 2.22f, -1.2f, new(1.9f, .12f, .14f), edgeRadius: .05f);
    }

    public static void DrawStool(MeshBuilder mesh, Colour seat, Colour legs)
    {
        mesh.Paint = legs;
        foreach (var direction in Angle.Directions(4, startAngle: 45))
            mesh.AddTube(radius: .1f, segments: 9, new(direction.X * .72f, .1f, direction.Y * .72f),
                new(direction.X * .45f, .68f, direction.Y * .45f));
        mesh.Paint = seat;
        using (mesh.PushTransform(0, .62f, 0))
            mesh.AddRevolved(segments: 28, edgeRadius: .1f, new(0, 0), new(.78f, 0), new(.8f, .22f), new(0, .2f));
    }

    /// <summary>Draws an armchair or a sofa.</summary>
    /// <param name="places">Number of figures that can sit side by side.</param>
    public static void DrawSofa(MeshBuilder mesh, int places, Colour cloth, Colour cushions)
    {
        const float PlaceWidth = 1.72f;
        float inside = places * PlaceWidth;
        float width = inside + 1;
        DrawFeet();
        DrawFrame();
        DrawSeatCushions();

        void DrawFeet()
        {
            mesh.Paint = Palette.Cocoa.WithGloss(.5f);
            foreach (float z in stackalloc[] { -.75f, .75f })
                mesh.ForBothSides(width / 2 - .3f, x =>
                    mesh.AddRevolved(new(x, 0, z), segments: 10, edgeRadius: .04f, new(0, 0), new(.12f, 0), new(.17f, .24f), new(0, .24f)));
        }

        void DrawFrame()
        {
            mesh.Paint = cloth.WithGloss(.12f);
            mesh.AddStandingBox(0, .18f, 0, new(width - .1f, .42f, 2), edgeRadius: .18f, steps: 3);
            using (mesh.PushTransform(new Vector3(0, .3f, .78f), pitch: 5))
                mesh.AddStandingBox(new(width - .3f, 1.85f, .6f), edgeRadius: .28f, steps: 4);
            mesh.ForBothSides(width / 2 - .26f,
                x => mesh.AddStandingBox(x, .2f, -.06f, new(.56f, 1.2f, 2.02f), edgeRadius: .26f, steps: 4));
        }

        void DrawSeatCushions()
        {
            for (int i = 0; i < places; i++)
            {
                float x = (i - (places - 1) / 2f) * PlaceWidth;
                mesh.Paint = cloth.Mix(Palette.Milk, .16f).WithGloss(.12f);
                mesh.AddStandingBox(x, .52f, -.18f, new(PlaceWidth - .03f, .34f, 1.62f), edgeRadius: .15f, steps: 3);
                if (places > 1 && i is not 0 && i != places - 1) continue;
                int side = i == 0 ? -1 : 1;
                using (mesh.PushTransform(new Vector3(x + side * .18f, 1.3f, .3f), pitch: -72, yaw: side * -8))
                    DrawCushion(mesh, cushions, size: .5f);
            }
        }
    }

    static readonly Model pillow = ShapeMesher.Build(
        Sdf.Ellipsoid(1.35f, .5f, 1.35f).IntersectedWith(.35f, Sdf.Box(.95f, .8f, .95f, cornerRadius: .3f)), Paint.Tinted.WithGloss(.12f));

    /// <summary>Draws a square cushion that lies flat.</summary>
    /// <param name="size">Scale of the cushion. At 1, it is two units wide.</param>
    public static void DrawCushion(MeshBuilder mesh, Colour colour, float size)
    {
        using (mesh.PushTransform(Vector3.Zero, scale: size)) mesh.AddModel(pillow, colour);
    }

    public static void DrawBeanBag(MeshBuilder mesh, Colour cloth)
    {
        mesh.Paint = cloth.WithGloss(.15f);
        mesh.AddMetaballs(
            [new(0, .35f, 0, .95f), new(0, .95f, .42f, .68f), new(-.55f, .3f, -.15f, .68f), new(.55f, .3f, -.15f, .68f),
                new(0, .2f, -.4f, .7f)],
            blendDistance: .28f, detail: 11, floor: -.02f);
        mesh.SetPaint(cloth.Mix(Palette.Milk, .35f).WithGloss(.2f)).AddSphere(new(0, 1.62f, .45f), new Vector3(.17f, .1f, .17f), detail: 4);
    }

    public static void DrawRockingChair(MeshBuilder mesh, Colour wood, Colour cushion)
    {
        mesh.Paint = wood;
        mesh.ForBothSides(.72f, x =>
        {
            mesh.AddTube(radius: .1f, segments: 9,
                [.. Angle.DirectionsBetween(-128, -52, steps: 8)
                    .Select(direction => new Vector3(x, 2.05f + direction.Y * 1.95f, direction.X * 1.95f))]);
            mesh.AddTube(radius: .08f, segments: 8, new(x, .28f, -.6f), new(x, 1.42f, -.62f));
            mesh.AddTube(radius: .08f, segments: 8, new(x, .28f, .62f), new(x * .96f, 2.5f, .95f));
            mesh.AddTube(radius: .09f, segments: 8, new(x, 1.42f, -.72f), new(x, 1.42f, .72f));
        });
        mesh.AddStandingBox(0, .72f, 0, new(1.62f, .16f, 1.4f), edgeRadius: .07f);
        using (mesh.PushTransform(new Vector3(0, 2.35f, .9f), pitch: 10)) mesh.AddBox(new(1.7f, .42f, .16f), edgeRadius: .08f);
        for (int i = -1; i < 2; i++) mesh.AddTube(radius: .06f, segments: 7, new(i * .42f, .86f, .68f), new(i * .42f, 2.3f, .9f));
        mesh.SetPaint(cushion.WithGloss(.15f)).AddStandingBox(0, .84f, -.02f, new(1.42f, .18f, 1.2f), edgeRadius: .09f, steps: 3);
    }

    static Outline CreateBackrest(MeshBuilder mesh, float halfWidth, float height) =>
        mesh.RoundedOutline(.3f, new(-halfWidth, 0), new(halfWidth, 0), new(halfWidth * .94f, height - .25f), new(halfWidth * .5f, height),
            new(-halfWidth * .5f, height), new(-halfWidth * .94f, height - .25f));
}
