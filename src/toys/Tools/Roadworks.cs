namespace Toybox.Toys.Tools;

/// <summary>Models of safety equipment for roads and building sites.</summary>
static class Roadworks
{
    public static void DrawCone(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddStandingBox(new(.95f, .12f, .95f), edgeRadius: .05f);
        mesh.AddRevolved(segments: 26, edgeRadius: .04f, new(0, .08f), new(.36f, .08f), new(.1f, 1.15f), new(.05f, 1.18f), new(0, 1.18f));
        mesh.Paint = Palette.Milk;
        DrawStripe(.38f, .62f);
        DrawStripe(.82f, .96f);

        void DrawStripe(float bottom, float top)
        {
            const float Thickness = .05f;
            float bottomRadius = GetStripeRadius(bottom);
            float topRadius = GetStripeRadius(top);
            mesh.AddRevolved(segments: 26, edgeRadius: .008f,
                new(bottomRadius - Thickness, bottom), new(bottomRadius, bottom), new(topRadius, top), new(topRadius - Thickness, top));
        }

        // Returns the radius of a traffic cone's stripe at a height. Stripes stand out a little from the cone.
        static float GetStripeRadius(float y) => .36f - (y - .08f) * .26f / 1.07f + .012f;
    }

    /// <summary>Draws a striped barrier on two feet, with a warning lamp.</summary>
    public static void DrawBarrier(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(1.05f, DrawPost);
        DrawBoard(.62f);
        DrawBoard(1.15f);
        DrawLamp();

        void DrawPost(float x)
        {
            mesh.Paint = Palette.Night;
            mesh.AddStandingBox(x, 0, 0, new(.24f, .12f, .95f), edgeRadius: .05f);
            mesh.Paint = Palette.Milk.Mix(Palette.Night, .2f);
            mesh.AddTube(radius: .075f, segments: 8, new(x, .1f, 0), new(x, 1.45f, 0));
        }

        void DrawBoard(float y)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddBox(0, y, -.1f, new(2.7f, .36f, .12f), edgeRadius: .05f);
            mesh.Paint = colour;
            var stripe = mesh.RoundedOutline(.01f, new(-.26f, -.17f), new(.04f, -.17f), new(.26f, .17f), new(-.04f, .17f));
            for (int i = 0; i < 4; i++) mesh.AddExtruded(new((i - 1.5f) * .64f, y, -.16f), stripe, thickness: .03f, edgeRadius: .01f);
        }

        void DrawLamp()
        {
            mesh.Paint = Palette.Night;
            mesh.AddCylinder(new(1.05f, 1.45f, 0), radius: .15f, height: .07f, edgeRadius: .02f, segments: 16);
            mesh.Paint = Palette.Carrot.WithGlow(1, coloured: true);
            mesh.AddSphere(new(1.05f, 1.64f, 0), radius: .17f, detail: 5);
        }
    }

    public static void DrawFireExtinguisher(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 26, edgeRadius: .13f, new(0, 0), new(.32f, 0), new(.32f, .95f), new(.1f, 1.15f), new(0, 1.15f));
        DrawValve();
        DrawHose();
        DrawLabel();
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(.06f, 1.2f, -.12f), radius: .05f, detail: 3);

        void DrawValve()
        {
            mesh.Paint = Palette.Night;
            mesh.AddCylinder(new(0, 1.1f, 0), radius: .1f, height: .12f, edgeRadius: .02f, segments: 14);
            mesh.AddTube(radius: .045f, segments: 7, new(-.05f, 1.24f, 0), new(.3f, 1.2f, 0));
            mesh.AddTube(radius: .045f, segments: 7, new(-.05f, 1.27f, 0), new(.3f, 1.38f, 0));
        }

        void DrawHose()
        {
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .05f, segments: 8,
                new(-.05f, 1.24f, 0), new(-.4f, 1.15f, -.02f), new(-.46f, .75f, -.05f), new(-.36f, .45f, -.08f));
            mesh.AddTube(segments: 9, t => .055f + .05f * t, new(-.36f, .5f, -.08f), new(-.33f, .22f, -.1f));
        }

        void DrawLabel()
        {
            mesh.Paint = Palette.Milk;
            mesh.AddBox(.03f, .55f, -.3f, new(.34f, .36f, .08f), edgeRadius: .03f);
            mesh.Paint = Palette.Carrot;
            mesh.AddExtruded(new(.03f, .52f, -.35f), Symbols.CreateDrop(mesh, radius: .08f), thickness: .03f, edgeRadius: .01f);
        }
    }

    public static void DrawHydrant(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 26, edgeRadius: .05f,
            new(0, 0), new(.5f, 0), new(.5f, .14f), new(.34f, .18f), new(.34f, .95f),
            new(.44f, 1), new(.44f, 1.12f), new(.3f, 1.38f), new(0, 1.45f));
        mesh.Paint = Palette.Honey;
        mesh.AddCylinder(new(0, 1.4f, 0), radius: .1f, height: .14f, edgeRadius: .03f, segments: 12);
        mesh.ForBothSides(1, DrawSideOutlet);
        using (mesh.PushTransform(0, .66f, -.32f)) mesh.AddUprightDisc(radius: .2f, thickness: .14f, edgeRadius: .04f, segments: 18);

        void DrawSideOutlet(float side)
        {
            using (mesh.PushTransform(new Vector3(side * .3f, .72f, 0), roll: side * -90))
                mesh.AddRevolved(segments: 18, edgeRadius: .03f, new(0, 0), new(.16f, 0), new(.16f, .1f), new(.22f, .12f),
                    new(.22f, .24f), new(0, .24f));
        }
    }

    public static void DrawHardHat(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        DrawBrim();
        DrawShell();
        mesh.AddTube(radius: .06f, segments: 8, new(0, .2f, -.52f), new(0, .5f, -.36f), new(0, .6f, 0), new(0, .5f, .36f),
            new(0, .2f, .52f));

        void DrawBrim()
        {
            using (mesh.PushTransform(0, 0, -.07f))
            using (mesh.PushScale(z: 1.16f))
                mesh.AddRevolved(segments: 30, edgeRadius: .03f, new(.3f, .05f), new(.62f, 0), new(.62f, .06f), new(.45f, .1f));
        }

        void DrawShell()
        {
            var dome = Angle.DirectionsBetween(0, 90, mesh.GetStepCount(8, min: 4))
                .Select(direction => new Vector2(.52f * MathF.Max(direction.X, 0), .08f + .5f * direction.Y));
            mesh.AddRevolved(segments: 30, Outline.SmoothOpen([new(.5f, .08f), .. dome]));
        }
    }
}
