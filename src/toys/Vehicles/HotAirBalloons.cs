using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Model of a hot-air balloon with a basket for one figure.</summary>
static class HotAirBalloons
{
    const float BasketHeight = 1.2f;
    const float EnvelopeBottom = 5.4f;
    const float EnvelopeRadius = 3;

    /// <summary>Creates a hot-air balloon.</summary>
    /// <param name="colours">Colours of the balloon's panels. They repeat if there are more panels than colours.</param>
    public static Toy CreateHotAirBalloon(params Colour[] colours) => new()
    {
        Name = "Hot-air balloon",
        RiggedModel = CreateStandingRig(mesh =>
        {
            DrawBasket(mesh);
            DrawRopes(mesh);
            mesh.DrawAt(new(0, EnvelopeBottom - .75f, 0), DrawBurner);
            mesh.DrawAt(new(0, EnvelopeBottom, 0), mesh => DrawEnvelope(mesh, colours));
        }),
        IdleClip = WorkClips.BalloonFloating,
        CollisionShapes =
        [
            CollisionShape.Sphere(EnvelopeRadius, new(0, EnvelopeBottom + EnvelopeRadius, 0)),
            CollisionShape.Box(new(2.6f, 1.3f, 2.6f), new(0, .65f, 0)),
        ],
        Sockets = [new(SocketKind.Stand, new(0, .16f, 0), new(0, 180, 0), Joint.Body, CustomName: "Basket")],
    };

    /// <summary>Draws the wicker basket of the balloon.</summary>
    static void DrawBasket(MeshBuilder mesh)
    {
        const float Width = 2.5f;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.3f);
        mesh.AddStandingBox(new(Width - .1f, .16f, Width - .1f), edgeRadius: .06f, steps: 1);
        int rows = mesh.Level == DetailLevel.Far ? 1 : 4;
        float rowHeight = BasketHeight / rows;
        for (int row = 0; row < rows; row++)
        {
            mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .25f + row % 2 * .2f).Mix(Palette.Straw, .15f).WithGloss(.3f);
            AddSquare(y: (row + .5f) * rowHeight, Width + .12f, rowHeight + .03f, thickness: .24f, edgeRadius: .11f);
        }
        mesh.Paint = Palette.Cocoa;
        AddSquare(y: BasketHeight, Width + .3f, height: .2f, thickness: .34f, edgeRadius: .1f);

        void AddSquare(float y, float length, float height, float thickness, float edgeRadius)
        {
            foreach (float offset in stackalloc[] { -Width / 2, Width / 2 })
            {
                mesh.AddBox(0, y, offset, new(length, height, thickness), edgeRadius);
                mesh.AddBox(offset, y, 0, new(thickness, height, length), edgeRadius);
            }
        }
    }

    static void DrawRopes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa;
        foreach (var direction in Angle.Directions(4, startAngle: 45))
            mesh.AddTube(radius: .05f, segments: 6,
                (direction * 1.15f).AtHeight(BasketHeight), (direction * .85f).AtHeight(EnvelopeBottom + .15f));
    }

    static void DrawBurner(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour;
        mesh.AddRevolved(segments: 16, edgeRadius: .04f, new(0, 0), new(.25f, 0), new(.32f, .35f), new(0, .35f));
        mesh.Paint = Palette.Carrot.WithGlow(1, coloured: true);
        mesh.AddRevolved(new(0, .33f, 0), segments: 14, Outline.SmoothOpen(new(0, 0), new(.2f, .15f), new(.14f, .5f), new(0, .95f)));
    }

    static void DrawEnvelope(MeshBuilder mesh, Colour[] colours)
    {
        const int PanelCount = 12;
        var profile = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(16, min: 9)).Select(GetProfilePoint);
        var panels = Enumerable.Range(0, PanelCount).Select(i => colours[i % colours.Length].WithGloss(.5f));
        mesh.AddRevolvedPanels(segments: 4, Outline.SmoothOpen([.. profile]), [.. panels]);
        mesh.Paint = colours[0];
        mesh.AddRevolved(segments: 24, edgeRadius: .05f,
            new(.8f, -.12f), new(.95f, -.12f), new(1.05f, .3f), new(.9f, .3f), new(.8f, -.12f));

        // Returns a point on the profile of the balloon, which is open at the bottom.
        static Vector2 GetProfilePoint(Vector2 direction)
        {
            float minRadius = direction.Y < 0 ? .28f : 0;
            float radius = MathF.Max(direction.X, minRadius) * EnvelopeRadius * (1 + .12f * direction.Y);
            return new(radius, (direction.Y + 1) * EnvelopeRadius * 1.08f);
        }
    }
}
