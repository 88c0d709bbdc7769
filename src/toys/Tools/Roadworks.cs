namespace Toybox.Toys.Tools;

/// <summary>Models of safety equipment for roads and building sites.</summary>
static class Roadworks
{
    public static void DrawCone(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(.95f, .12f, .95f), .05f);
        mesh.AddRevolved(26, .04f, new(0, .08f), new(.36f, .08f), new(.1f, 1.15f), new(.05f, 1.18f), new(0, 1.18f));
        foreach (var (low, height) in new[] { (.38f, .62f), (.82f, .96f) })
        {
            float RadiusAt(float y) => .36f - (y - .08f) * .26f / 1.07f + .012f;
            mesh.SetPaint(Palette.Milk).AddRevolved(26, .008f, new(RadiusAt(low) - .05f, low), new(RadiusAt(low), low),
                new(RadiusAt(height), height),
                new(RadiusAt(height) - .05f, height));
        }
    }

    /// <summary>Draws a striped barrier on two feet, with a warning lamp.</summary>
    public static void DrawBarrier(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Night);
        mesh.ForBothSides(1.05f, x =>
        {
            mesh.AddStandingBox(x, 0, 0, new(.24f, .12f, .95f), .05f);
            mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .2f)).AddTube(.075f, 8, new(x, .1f, 0), new(x, 1.45f, 0));
            mesh.SetPaint(Palette.Night);
        });
        foreach (float y in stackalloc[] { .62f, 1.15f })
        {
            mesh.SetPaint(Palette.Milk).AddBox(0, y, -.1f, new(2.7f, .36f, .12f), .05f);
            mesh.Paint = colour;
            for (int i = 0; i < 4; i++)
                using (mesh.PushTransform((i - 1.5f) * .64f, y, -.16f))
                    mesh.AddExtruded(mesh.RoundedOutline(.01f, new(-.26f, -.17f), new(.04f, -.17f), new(.26f, .17f), new(-.04f, .17f)),
                        .03f, .01f);
        }
        mesh.SetPaint(Palette.Night).AddRevolved(new(1.05f, 1.45f, 0), 16, .02f, new(0, 0), new(.15f, 0), new(.15f, .07f), new(0, .07f));
        mesh.SetPaint(Palette.Carrot.WithGlow(1, coloured: true)).AddSphere(new(1.05f, 1.64f, 0), .17f, 5);
    }

    public static void DrawFireExtinguisher(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(26, .13f, new(0, 0), new(.32f, 0), new(.32f, .95f), new(.1f, 1.15f), new(0, 1.15f));
        mesh.SetPaint(Palette.Night).AddRevolved(new(0, 1.1f, 0), 14, .02f, new(0, 0), new(.1f, 0), new(.1f, .12f), new(0, .12f));
        mesh.AddTube(.045f, 7, new(-.05f, 1.24f, 0), new(.3f, 1.2f, 0));
        mesh.AddTube(.045f, 7, new(-.05f, 1.27f, 0), new(.3f, 1.38f, 0));
        mesh.AddTube(.05f, 8, new(-.05f, 1.24f, 0), new(-.4f, 1.15f, -.02f), new(-.46f, .75f, -.05f), new(-.36f, .45f, -.08f));
        mesh.AddTube(9, t => .055f + .05f * t, new(-.36f, .5f, -.08f), new(-.33f, .22f, -.1f));
        mesh.SetPaint(Palette.Milk).AddBox(.03f, .55f, -.3f, new(.34f, .36f, .08f), .03f);
        using (mesh.PushTransform(.03f, .52f, -.35f)) mesh.SetPaint(Palette.Carrot).AddExtruded(Symbols.CreateDrop(mesh, .08f), .03f, .01f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.06f, 1.2f, -.12f), .05f, 3);
    }

    public static void DrawHydrant(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(26, .05f, new(0, 0), new(.5f, 0), new(.5f, .14f), new(.34f, .18f), new(.34f, .95f), new(.44f, 1),
            new(.44f, 1.12f), new(.3f, 1.38f), new(0, 1.45f));
        mesh.SetPaint(Palette.Honey).AddRevolved(new(0, 1.4f, 0), 12, .03f, new(0, 0), new(.1f, 0), new(.1f, .14f), new(0, .14f));
        mesh.ForBothSides(1, side =>
        {
            using (mesh.PushTransform(new Vector3(side * .3f, .72f, 0), roll: side * -90))
                mesh.AddRevolved(18, .03f, new(0, 0), new(.16f, 0), new(.16f, .1f), new(.22f, .12f), new(.22f, .24f), new(0, .24f));
        });
        using (mesh.PushTransform(0, .66f, -.32f)) mesh.AddUprightDisc(.2f, .14f, .04f, 18);
    }

    public static void DrawHardHat(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        using (mesh.PushTransform(0, 0, -.07f))
        using (mesh.PushScale(z: 1.16f)) mesh.AddRevolved(30, .03f, new(.3f, .05f), new(.62f, 0), new(.62f, .06f), new(.45f, .1f));
        mesh.AddRevolved(30, Outline.SmoothOpen([new(.5f, .08f), .. Angle.DirectionsBetween(0, 90, mesh.GetStepCount(8, 4))
            .Select(direction => new Vector2(.52f * MathF.Max(direction.X, 0), .08f + .5f * direction.Y))]));
        mesh.AddTube(.06f, 8, new(0, .2f, -.52f), new(0, .5f, -.36f), new(0, .6f, 0), new(0, .5f, .36f), new(0, .2f, .52f));
    }
}
