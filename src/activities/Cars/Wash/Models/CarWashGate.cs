using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>
/// 3D model of the car wash gate: two rotating brushes, and a sign with a water drop. The strips of its curtain are separate models.
/// </summary>
static class CarWashGate
{
    /// <summary>Length of the gate's curtain strips, and height of their hinges, in toy units.</summary>
    public const float CurtainHeight = 4.4f;

    static readonly Model[] strips = [CreateStrip(WashColours.Pink), CreateStrip(Palette.Milk)];

    public static Toy Toy { get; } = CreateProp("Gate", static mesh =>
    {
        const float SignHeight = CurtainHeight + .5f;
        mesh.ForBothSides(2.3f, x => DrawRoller(mesh, new(x, 0, 0)));
        mesh.Paint = WashColours.Lagoon;
        mesh.AddStandingBox(0, CurtainHeight, 0, new(5.8f, .85f, 1.1f), edgeRadius: .3f);
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddSphere(new(0, SignHeight, -.8f), new Vector3(.92f, .92f, .16f), detail: 10);
        mesh.Paint = Palette.Sky.WithGloss(1);
        using (mesh.PushTransform(0, SignHeight, -.95f)) mesh.AddRevolved(segments: 20, edgeRadius: .02f, CreateDropProfile());
    });

    /// <summary>Returns the model of one of the gate's curtain strips. Their colours alternate.</summary>
    public static Model GetCurtainStrip(int number) => strips[number % strips.Length];

    static Model CreateStrip(Colour colour) => Model.Create(mesh =>
    {
        mesh.Paint = colour.WithGloss(.7f);
        mesh.AddBox(0, -CurtainHeight / 2, 0, new(.47f, CurtainHeight, .1f), edgeRadius: .045f, steps: 1);
    });

    /// <summary>Creates the profile of a water drop, from bottom to top.</summary>
    static Vector2[] CreateDropProfile()
    {
        const int Steps = 12;
        var profile = new Vector2[Steps + 1];
        for (int i = 0; i <= Steps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / Steps);
            // The second sine makes the drop pointed at the top.
            float taper = MathF.Sin((Steps - i) * MathF.PI / (2 * Steps));
            profile[i] = new(.46f * sin * taper, .55f * -cos);
        }
        return profile;
    }

    /// <summary>Adds a rotating brush of the car wash gate to the mesh: strands winding around a pole.</summary>
    static void DrawRoller(MeshBuilder mesh, Vector3 foot)
    {
        const int Strands = 6;
        for (int i = 0; i < Strands; i++)
        {
            mesh.Paint = (i % 2 == 0 ? WashColours.Lagoon : Palette.Milk).WithGloss(.05f);
            mesh.AddTube(radius: .24f, segments: 6, CreateStrand(i / (float)Strands));
        }

        // Creates the line of a strand of the rotating brush. The start is an angle, as a fraction of a full turn.
        Vector3[] CreateStrand(float start)
        {
            const int Steps = 12;
            const float Turns = 1.25f;
            const float Radius = .34f;
            const float Height = CurtainHeight + .1f;
            var line = new Vector3[Steps + 1];
            for (int step = 0; step <= Steps; step++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * (start + Turns * step / Steps));
                line[step] = foot + new Vector3(Radius * cos, Height * step / Steps, Radius * sin);
            }
            return line;
        }
    }
}
