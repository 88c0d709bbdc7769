namespace Toybox.Toys.Scenery;

/// <summary>Prefab of a flickering fire, two units high. It lights its surroundings, even by day. Scale it down for a candle.</summary>
public sealed record Flame : IPrefab
{
    static readonly Model tongue = Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(0).Unlit();
        mesh.AddRevolved(18,
            Outline.SmoothOpen(new(0, 0), new(.3f, .07f), new(.5f, .32f), new(.54f, .62f), new(.42f, 1.02f), new(.2f, 1.48f), new(0, 2)));
    });

    public string Name => "Flame";

    public Colour OuterColour { get; init; } = new(0xFF6420);

    public Colour InnerColour { get; init; } = new(0xFFE460);

    /// <summary>Whether smaller flames burn on both sides of the main flame. Set to false for a candle.</summary>
    public bool HasSideFlames { get; init; } = true;

    /// <inheritdoc cref="Glow.Range"/>
    public float Range { get; init; }

    public void Build(SceneObject sceneObject)
    {
        var flicker = sceneObject.Add<Flicker>();
        // The large flame consists of three layers, which become smaller and hotter towards the camera.
        AddTongue(x: 0, z: .2f, size: 1, heat: 0);
        AddTongue(x: 0, z: -.14f, size: .7f, heat: .5f);
        AddTongue(x: 0, z: -.42f, size: .42f, heat: 1);
        if (HasSideFlames)
        {
            AddTongue(x: -.52f, z: .12f, size: .62f, heat: .12f);
            AddTongue(x: .54f, z: .12f, size: .7f, heat: .2f);
        }
        flicker.glow = sceneObject.AddChild("Glow", new(0, .9f, -.75f)).Add<Glow>();
        flicker.glow.Colour = OuterColour.Mix(InnerColour, .55f);
        flicker.glow.Radius = 2.2f;
        flicker.glow.Range = Range;

        void AddTongue(float x, float z, float size, float heat)
        {
            const float TiltPerUnit = 22;
            var visual = sceneObject.AddChild("Root", new(x, 0, z), new(0, 0, -x * TiltPerUnit), size).AddModel("Tongue", tongue);
            visual.Require<ModelRenderer>().Colour = OuterColour.Mix(InnerColour, heat);
            flicker.tongues.Add(visual.Transform);
        }
    }
}
