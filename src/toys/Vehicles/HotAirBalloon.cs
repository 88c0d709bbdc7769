using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a hot-air balloon with a basket for one figure.</summary>
/// <param name="colours">Colours of the balloon's panels, in a repeating sequence.</param>
sealed class HotAirBalloon(params Colour[] colours)
{
    const float EnvelopeBottom = 5.4f;
    const float EnvelopeRadius = 3;

    public Toy Create() => new()
    {
        Name = "Hot-air balloon",
        RiggedModel = ToyRig.Create(mesh =>
        {
            BalloonBasket.Draw(mesh);
            DrawRopes(mesh);
            mesh.DrawAt(new(0, EnvelopeBottom - .75f, 0), DrawBurner);
            mesh.DrawAt(new(0, EnvelopeBottom, 0), DrawEnvelope);
        }),
        IdleClip = WorkClips.BalloonFloating,
        CollisionShapes =
        [
            CollisionShape.Sphere(EnvelopeRadius, new(0, EnvelopeBottom + EnvelopeRadius, 0)),
            CollisionShape.Box(new(2.6f, 1.3f, 2.6f), new(0, .65f, 0)),
        ],
        Sockets = [new(SocketKind.Stand, new(0, .16f, 0), new(0, 180, 0), Joint.Body, CustomName: "Basket")],
    };

    static void DrawRopes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa;
        foreach (var direction in Angle.Directions(4, startAngle: 45))
            mesh.AddTube(radius: .05f, segments: 6,
                direction.AtRadius(1.15f, BalloonBasket.Height), direction.AtRadius(.85f, EnvelopeBottom + .15f));
    }

    static void DrawBurner(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour;
        mesh.AddTaperedCylinder(bottomRadius: .25f, topRadius: .32f, height: .35f, edgeRadius: .04f, segments: 16);
        mesh.Paint = Palette.Carrot.WithGlow(1, coloured: true);
        mesh.AddRevolved(new(0, .33f, 0), segments: 14, Outline.SmoothOpen(new(0, 0), new(.2f, .15f), new(.14f, .5f), new(0, .95f)));
    }

    void DrawEnvelope(MeshBuilder mesh)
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
