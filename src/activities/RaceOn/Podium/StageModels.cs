using static Toybox.Curves;

namespace Mobbi.RacingCars;

/// <summary>Models of the award ceremony.</summary>
static class StageModels
{
    static readonly Colour gold = new(0xF5B93A);
    static readonly Colour violet = new(0x6A3FB0);
    static readonly Colour dark = new(0x3A2470);

    /// <summary>X coordinate and height of each step of the podium, from the first to the third place.</summary>
    public static readonly (float X, float Height)[] Steps = [(0, 1.9f), (-4.5f, 1.25f), (4.5f, .8f)];

    const float Width = 4.35f;
    const float Depth = 6.7f;

    public static readonly Model Podium = Model.Create(static mesh =>
    {
        for (int i = 0; i < Steps.Length; i++)
        {
            var (x, height) = Steps[i];
            using var _ = mesh.PushTransform(x, 0, 0);
            mesh.SetPaint(i == 0 ? violet : violet.Mix(dark, .25f)).AddStandingBox(0, 0, Depth / 2, new(Width, height, Depth), .16f);
            mesh.SetPaint(gold.WithGloss(1)).AddBox(0, height - .1f, Depth / 2, new(Width + .12f, .16f, Depth + .12f), .07f);
            float size = height - .42f;
            mesh.SetPaint(Palette.Milk);
            using (mesh.PushTransform(0, .14f, -.06f)) mesh.AddGlyph((char)('1' + i), size, thickness: .14f);
            mesh.SetPaint(gold);
            mesh.ForBothSides(1.35f, starX =>
            {
                float starSize = MathF.Min(.42f, height * .3f);
                using (mesh.PushTransform(starX, height / 2 - .05f, -.02f)) mesh.AddExtruded(Symbols.CreateStar(mesh, starSize), .1f, .04f);
            });
        }
    });

    /// <summary>Model of a beam of light from above. Its origin is at the bottom.</summary>
    public static readonly Model Beam = Model.Create(static mesh =>
        mesh.SetPaint(new Colour(0xFFE7A8).Unlit()).AddRevolved(28, Outline.SmoothOpen(new(2.3f, 0), new(.35f, 13), new(0, 13))));

    public static readonly Toy Column = new()
    {
        Name = "Column", Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(gold.WithGloss(1)).AddFlatDisc(.95f, .22f, edge: .08f);
            mesh.SetPaint(Palette.Milk).AddRevolved(new(0, .2f, 0), 24, .06f, new(0, 0), new(.7f, 0), new(.58f, .35f), new(.58f, .8f),
                new(.72f, 1.05f), new(0, 1.05f));
            using (mesh.PushTransform(0, 1.22f, 0)) mesh.SetPaint(gold.WithGloss(1)).AddFlatDisc(.88f, .18f, edge: .08f);
        }),
    };

    /// <summary>Model of the tripod of a photo camera.</summary>
    public static readonly Toy Tripod = new()
    {
        Name = "Tripod", Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .35f));
            foreach (var direction in Angle.Directions(3, from: 90))
                mesh.AddTube(.09f, 8, new(0, 2.1f, 0), new(direction.X * .95f, 0, direction.Y * .95f));
            mesh.SetPaint(gold).AddSphere(new(0, 2.12f, 0), .2f, detail: 5);
        }),
    };

    public static readonly Toy Truss = new()
    {
        Name = "Truss", CollisionShapes = [], Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(new Colour(0xB9B4D8).WithGloss(.8f));
            foreach (float y in stackalloc[] { 0f, .55f }) mesh.AddTube(.07f, 6, new(-15, y, 0), new(15, y, 0));
            for (int i = 0; i < 30; i++) mesh.AddTube(.045f, 5, new(i - 15, i % 2 * .55f, 0), new(i - 14, (i + 1) % 2 * .55f, 0));
            foreach (float x in stackalloc[] { -4.5f, 0f, 4.5f })
            {
                mesh.SetPaint(Palette.Night).AddRevolved(new(x, -.75f, 0), 18, .05f, new(0, .05f), new(.4f, 0),
                    new(.28f, .7f), new(0, .7f));
                mesh.SetPaint(new Colour(0xFFF0B8).Unlit()).AddSphere(new(x, -.72f, 0), new Vector3(.34f, .12f, .34f), detail: 5);
                mesh.SetPaint(new Colour(0xB9B4D8).WithGloss(.8f));
            }
        }),
    };

    /// <summary>Model of a balloon that can have any colour. Its origin is at the knot.</summary>
    public static readonly Model Balloon = Model.Create(static mesh =>
    {
        mesh.AddRevolved(12, .02f, new(0, -.1f), new(.12f, -.12f), new(.04f, .04f), new(0, .04f));
        mesh.AddRevolved(30,
            Outline.SmoothOpen([.. Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(18, min: 8)).Select(static direction =>
                new Vector2(MathF.Max(direction.X, 0) * .78f * (1 + .14f * direction.Y), .92f + .94f * direction.Y))]));
    });

    /// <summary>Animator controller of a balloon, which sways and is squeezed by a tap.</summary>
    public static readonly AnimatorController BalloonController = ObjectControllers.Balloon.With(new AnimatorLayer("Touched",
        AnimatorState.WhenTriggered("Tap", Clip.Once("Squeeze", .45f, static (pose, t) => pose.Squash(Joint.Body,
            .3f * DampedOscillation(t, beats: 4, calm: 7) * MathF.Min(1, t / .04f)))) with { BlendSeconds = 0 },
        AnimatorState.Else(ObjectClips.Resting)) { IsAdditive = true });

    public static readonly ParticleEffect PopEffect = new("Bits of a balloon", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = Toybox.ParticleArt.Puff;
        system.Size = (.12f, .28f);
        system.DestroysObject = true;
        system.PlaysOnStart = true;
    });
}
