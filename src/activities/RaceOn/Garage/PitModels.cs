using static Toybox.Curves;

namespace Mobbi.RacingCars;

/// <summary>Models, animations and effects of the pit garage.</summary>
static class PitModels
{
    public const float TableHeight = .34f;
    public const float TableRadius = 3.55f;

    static readonly Colour red = new(0xD8443A);
    static readonly Colour cream = new(0xFFF0D2);

    public static readonly Model Table = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x9AA3BC).WithGloss(.8f)).AddFlatDisc(TableRadius, TableHeight - .06f, edge: .08f, segments: 56);
        for (int i = 0; i < 16; i++)
            using (mesh.PushTransform(new Vector3(0, TableHeight - .1f, 0), yaw: i * 22.5f))
                mesh.SetPaint(i % 2 == 0 ? Palette.Honey : Palette.Night)
                    .AddBox(TableRadius - .32f, 0, 0, new(.42f, .12f, 1.22f), .04f, steps: 1);
        using (mesh.PushTransform(0, .02f, 0))
            mesh.SetPaint(new Colour(0xC9D0E0).WithGloss(.8f))
                .AddFlatDisc(TableRadius - .62f, TableHeight - .02f, edge: .06f, segments: 48);
        using (mesh.PushTransform(new Vector3(0, TableHeight, 0), pitch: 90))
            mesh.SetPaint(cream).AddExtruded(Symbols.CreateStar(mesh, 1.9f), .04f, .02f);
    });

    public static readonly Model LightPost = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .25f)).AddFlatDisc(.75f, .24f, edge: .1f, segments: 24);
        mesh.AddTube(.14f, 10, new(0, .1f, 0), new(0, 2.1f, 0));
        mesh.SetPaint(Palette.Honey).AddStandingBox(0, 2, 0, new(1.3f, 2.6f, .85f), .24f);
        mesh.SetPaint(Palette.Night);
        foreach (float y in stackalloc[] { 2.72f, 3.88f })
        {
            using (mesh.PushTransform(0, y, -.42f)) mesh.AddUprightDisc(.48f, .08f);
            using (mesh.PushTransform(new Vector3(0, y + .38f, -.62f), pitch: 16)) mesh.AddBox(new(.95f, .08f, .5f), .04f, steps: 1);
        }
    });

    public static Model Bulb(Colour colour) =>
        Model.Create(mesh => mesh.SetPaint(colour.Unlit()).AddSphere(default, new Vector3(.4f, .4f, .2f)));

    public static readonly Vector3 RedLightPosition = new(0, 3.88f, -.5f);
    public static readonly Vector3 GreenLightPosition = new(0, 2.72f, -.5f);

    /// <summary>Creates the model of a stack of tyres.</summary>
    public static Toy CreateTyres(int count, Colour rim) => new()
    {
        Name = "Tyres", Model = Model.Create(mesh =>
        {
            for (int i = 0; i < count; i++)
                using (mesh.PushTransform(new Vector3(.07f * MathF.Sin(i * 2.4f), .38f + i * .72f, .07f * MathF.Cos(i * 2.4f)), roll: 90))
                    mesh.AddWheel(.92f, .74f, i % 2 == 0 ? rim : Palette.Milk);
        }),
    };

    /// <summary>Creates the model of the back door's frame with a chequered pattern and a rolled-up shutter.</summary>
    public static Toy CreateDoorFrame(float width, float height) => new()
    {
        Name = "Door frame", CollisionShapes = [], Model = Model.Create(mesh =>
        {
            mesh.ForBothSides(width / 2 + .3f, x => mesh.SetPaint(Palette.Milk).AddStandingBox(x, 0, 0, new(.6f, height, .6f), .12f));
            mesh.SetPaint(Palette.Milk).AddBox(0, height + .35f, 0, new(width + 1.2f, .7f, .7f), .14f);
            for (int i = 0; i < 22; i++)
                mesh.SetPaint(i % 2 == 0 ? Palette.Night : cream).AddBox((i - 10.5f) * (width + .6f) / 22, height + .35f, -.32f,
                    new((width + .6f) / 22, .46f, .12f), .02f, steps: 1);
            // The rolled-up shutter.
            mesh.SetPaint(red.Mix(Palette.Milk, .25f)).AddTube(.42f, 14, new(-width / 2, height - .3f, .5f),
                new(width / 2, height - .3f, .5f));
        }),
    };

    public static readonly Toy ToolWall = new()
    {
        Name = "Tool wall", Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .3f)).AddBox(0, 0, 0, new(3.4f, 2.5f, .16f), .08f);
            using (mesh.PushTransform(new Vector3(-1, -.85f, -.16f), scale: .82f)) mesh.AddModel(Toy.Spanner(Palette.Poppy).Model!);
            using (mesh.PushTransform(new Vector3(0, -.85f, -.16f), scale: .82f)) mesh.AddModel(Toy.Hammer(Palette.Honey).Model!);
            using (mesh.PushTransform(new Vector3(1, -.85f, -.16f), scale: .82f)) mesh.AddModel(Toy.Screwdriver(Palette.Ocean).Model!);
        }),
    };

    /// <summary>Animation clip of the wrench during a repair: three turns of a nut, and a final shake.</summary>
    static readonly Clip fixing = Clip.Once("Fixing", 1.7f, static (pose, t) =>
    {
        pose.Rotate(Joint.Body, z: -70 * (Arc(t, .05f, .5f) + Arc(t, .5f, .95f) + Arc(t, .95f, 1.4f)));
        pose.Squash(Joint.Body, .1f * SineWave(t, 5) * InterpolateKeys(t, 0, 0, .1f, 1, 1.35f, 1, 1.5f, 0));
        pose.Move(Joint.Body, y: .25f * Arc(t, 1.35f, 1.7f));
    }) with { Events = [(1.68f, Wrench_BYRC.FixedEvent)] };

    public static readonly AnimatorController WrenchController =
        ObjectControllers.Default.With("Wrench", AnimatorState.WhenTriggered(Wrench_BYRC.FixTrigger, fixing));

    public static readonly ParticleEffect Tools = new("Nuts and bolts", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = Toy.Nut().Model;
        system.StartColours = [Palette.Honey, Palette.Sky, Palette.Poppy];
        system.Size = (.5f, .8f);
        system.Speed = (4, 6.5f);
        system.Gravity = 8;
    });
}
