using static Toybox.Curves;

namespace Mobbi.RacingCars;

/// <summary>Models of the award ceremony, such as the podium, the spotlights and the balloons.</summary>
static class StageModels
{
    const float StepWidth = 4.35f;
    const float StepDepth = 6.7f;

    static readonly Colour gold = new(0xF5B93A);
    static readonly Colour violet = new(0x6A3FB0);
    static readonly Colour darkViolet = new(0x3A2470);
    static readonly Colour metal = new(0xB9B4D8);

    /// <summary>X coordinate and height of each step of the podium, from the first to the third place.</summary>
    public static readonly (float X, float Height)[] PodiumSteps = [(0, 1.9f), (-4.5f, 1.25f), (4.5f, .8f)];

    public static readonly Model Podium = Model.Create(static mesh =>
    {
        for (int i = 0; i < PodiumSteps.Length; i++)
        {
            var (x, height) = PodiumSteps[i];
            using (mesh.PushTransform(x, 0, 0)) AddPodiumStep(mesh, place: i + 1, height);
        }
    });

    /// <summary>Model of a beam of light from above. Its origin is at the bottom.</summary>
    public static readonly Model SpotlightBeam = Model.Create(static mesh =>
        mesh.SetPaint(new Colour(0xFFE7A8).Unlit()).AddRevolved(28, Outline.SmoothOpen(new(2.3f, 0), new(.35f, 13), new(0, 13))));

    /// <summary>Model of the column on which the trophy stands.</summary>
    public static readonly Toy Column = new()
    {
        Name = "Column",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(gold.WithGloss(1)).AddCylinder(radius: .95f, height: .22f, edgeRadius: .08f);
            mesh.SetPaint(Palette.Milk).AddRevolved(new(0, .2f, 0), segments: 24, edgeRadius: .06f,
                new(0, 0), new(.7f, 0), new(.58f, .35f), new(.58f, .8f), new(.72f, 1.05f), new(0, 1.05f));
            mesh.SetPaint(gold.WithGloss(1));
            using (mesh.PushTransform(0, 1.22f, 0)) mesh.AddCylinder(radius: .88f, height: .18f, edgeRadius: .08f);
        }),
    };

    /// <summary>Model of the tripod of a photo camera.</summary>
    public static readonly Toy Tripod = new()
    {
        Name = "Tripod",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .35f));
            foreach (var direction in Angle.Directions(3, startAngle: 90))
                mesh.AddTube(radius: .09f, segments: 8, new(0, 2.1f, 0), new(direction.X * .95f, 0, direction.Y * .95f));
            mesh.SetPaint(gold).AddSphere(new(0, 2.12f, 0), radius: .2f, detail: 5);
        }),
    };

    /// <summary>Model of a truss above the stage, with three spotlights.</summary>
    public static readonly Toy Truss = new()
    {
        Name = "Truss",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            AddTrussBars(mesh);
            foreach (float x in stackalloc[] { -4.5f, 0f, 4.5f }) AddSpotlight(mesh, x);
        }),
    };

    /// <summary>Model of a balloon that can have any colour. Its origin is at the knot.</summary>
    public static readonly Model Balloon = Model.Create(static mesh =>
    {
        // Knot.
        mesh.AddRevolved(segments: 12, edgeRadius: .02f, new(0, -.1f), new(.12f, -.12f), new(.04f, .04f), new(0, .04f));
        // The balloon is wider at the top than at the bottom.
        var profile = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(18, min: 8)).Select(static direction =>
            new Vector2(MathF.Max(direction.X, 0) * .78f * (1 + .14f * direction.Y), .92f + .94f * direction.Y));
        mesh.AddRevolved(30, Outline.SmoothOpen([.. profile]));
    });

    /// <summary>Animation clip in which a tapped balloon is squeezed.</summary>
    static readonly Clip squeezing = Clip.Once("Squeeze", seconds: .45f, static (pose, t) =>
        pose.Squash(Joint.Body, .3f * DampedOscillation(t, frequency: 4, damping: 7) * MathF.Min(1, t / .04f)));

    /// <summary>Animator controller of a balloon, which sways and is squeezed by a tap.</summary>
    public static readonly AnimatorController BalloonController = ObjectControllers.Balloon.With(
        new AnimatorLayer("Touched",
            AnimatorState.WhenTriggered("Tap", squeezing) with { BlendSeconds = 0 },
            AnimatorState.Else(ObjectClips.Resting)) { IsAdditive = true });

    public static readonly ParticleEffect PopEffect = new("Bits of a balloon", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = Toybox.ParticleArt.Puff;
        system.Size = (.12f, .28f);
        system.DestroysObject = true;
        system.PlaysOnStart = true;
    });

    /// <summary>Adds a step of the podium with its number and two stars on the front.</summary>
    static void AddPodiumStep(MeshBuilder mesh, int place, float height)
    {
        var colour = place == 1 ? violet : violet.Mix(darkViolet, .25f);
        mesh.SetPaint(colour).AddStandingBox(0, 0, StepDepth / 2, new(StepWidth, height, StepDepth), edgeRadius: .16f);
        mesh.SetPaint(gold.WithGloss(1))
            .AddBox(0, height - .1f, StepDepth / 2, new(StepWidth + .12f, .16f, StepDepth + .12f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk);
        using (mesh.PushTransform(0, .14f, -.06f)) mesh.AddGlyph((char)('0' + place), height - .42f, thickness: .14f);
        mesh.SetPaint(gold);
        float starSize = MathF.Min(.42f, height * .3f);
        mesh.ForBothSides(1.35f, x =>
        {
            using (mesh.PushTransform(x, height / 2 - .05f, -.02f))
                mesh.AddExtruded(Symbols.CreateStar(mesh, starSize), thickness: .1f, edgeRadius: .04f);
        });
    }

    /// <summary>Adds the bars of the truss above the stage: two horizontal bars with a zigzag of struts between them.</summary>
    static void AddTrussBars(MeshBuilder mesh)
    {
        const float Height = .55f;
        const int HalfLength = 15;
        mesh.SetPaint(metal.WithGloss(.8f));
        foreach (float y in stackalloc[] { 0f, Height })
            mesh.AddTube(radius: .07f, segments: 6, new(-HalfLength, y, 0), new(HalfLength, y, 0));
        for (int i = 0; i < 2 * HalfLength; i++)
        {
            Vector3 start = new(i - HalfLength, i % 2 * Height, 0);
            Vector3 end = new(i + 1 - HalfLength, (i + 1) % 2 * Height, 0);
            mesh.AddTube(radius: .045f, segments: 5, start, end);
        }
    }

    static void AddSpotlight(MeshBuilder mesh, float x)
    {
        mesh.SetPaint(Palette.Night)
            .AddRevolved(new(x, -.75f, 0), segments: 18, edgeRadius: .05f, new(0, .05f), new(.4f, 0), new(.28f, .7f), new(0, .7f));
        mesh.SetPaint(new Colour(0xFFF0B8).Unlit()).AddSphere(new(x, -.72f, 0), new Vector3(.34f, .12f, .34f), detail: 5);
    }
}
