using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Scenery;

/// <summary>3D model of a teacup ride: four cups that spin on a rotating saucer.</summary>
/// <param name="cupColours">Colours of the cups, which are used in a repeating sequence.</param>
sealed class TeacupRide(Colour saucer, params Colour[] cupColours)
{
    const float CupCircleRadius = 2.1f;

    static readonly Joint[] cups = RideSeats.Joints[..4];

    static readonly Clip turning = Loop("Teacups", seconds: 12,
    [
        Rotate(Joint.Rotor, y: Spin(turns: 1)),
        .. cups.Select((cup, i) => Rotate(cup, y: Spin(turns: i % 2 == 0 ? -3 : 2))),
    ]);

    public Toy CreateToy()
    {
        var model = ToyRig.Create();
        model.AddMovingPart(Joint.Rotor, new(0, .1f, 0), DrawSaucer);
        foreach (var (i, cup) in cups.Index())
        {
            var colour = cupColours[i % cupColours.Length];
            var direction = Angle.Direction(45 + i * 90);
            model.AddMovingPart(cup, direction.AtRadius(CupCircleRadius, .15f), mesh => DrawCup(mesh, colour), parent: Joint.Rotor);
        }
        return new()
        {
            Name = "Teacups",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(turning),
            Sockets = [.. cups.Select((cup, i) =>
                new Socket(SocketKind.Seat, new(0, .5f, 0), new(0, 180, 0), cup, RideSeats.GetName(i)))],
        };
    }

    void DrawSaucer(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(segments: 36, edgeRadius: .1f,
            new(0, -.1f), new(3.4f, -.1f), new(4.2f, .35f), new(4.1f, .45f), new(3.3f, .15f), new(0, .15f));
        mesh.Paint = saucer;
        mesh.AddRevolved(new(0, .14f, 0), segments: 36, edgeRadius: .03f,
            new(2.9f, 0), new(3.2f, 0), new(3.2f, .04f), new(2.9f, .04f), new(2.9f, 0));
        DrawTeapot(mesh.SetPaint(saucer));
    }

    static void DrawTeapot(MeshBuilder mesh)
    {
        mesh.AddRevolved(new(0, .1f, 0), segments: 24, edgeRadius: .1f,
            new(0, 0), new(.5f, 0), new(.9f, .6f), new(.75f, 1.15f), new(.3f, 1.3f), new(0, 1.35f));
        mesh.AddSphere(new(0, 1.5f, 0), radius: .18f, detail: 4);
    }

    static void DrawCup(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        const float RimHeight = 1.15f;
        Vector2[] outside = [new(.6f, 0), new(1.05f, .4f), new(1.2f, RimHeight)];
        Vector2[] inside = [new(1.08f, RimHeight), new(.95f, .5f), new(0, .4f)];
        Vector3[] handle = [new(1.1f, .95f, 0), new(1.55f, .95f, 0), new(1.6f, .5f, 0), new(1, .38f, 0)];
        Vector2[] stripe = [new(1.09f, .72f), new(1.16f, .72f), new(1.19f, .88f), new(1.1f, .88f)];
        mesh.AddRevolved(segments: 26, edgeRadius: .06f, [.. outside, .. inside]);
        mesh.AddTube(radius: .11f, segments: 8, handle);
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(segments: 26, edgeRadius: .02f, stripe);
    }
}
