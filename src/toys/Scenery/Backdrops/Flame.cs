namespace Toybox.Toys.Scenery;

/// <summary>
/// Prefab of a flickering fire that is two units high and lights its surroundings, even by day. Scale it down for a candle.
/// </summary>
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

    /// <summary>Whether the fire has a single flame, as on a candle.</summary>
    public bool IsSingle { get; init; }

    /// <inheritdoc cref="Glow.Range"/>
    public float Range { get; init; }

    public void Build(SceneObject sceneObject)
    {
        var flicker = sceneObject.Add<Flicker>();
        (float X, float Z, float Size, float Heat)[] tongues =
            [(0, .2f, 1, 0), (0, -.14f, .7f, .5f), (0, -.42f, .42f, 1), (-.52f, .12f, .62f, .12f), (.54f, .12f, .7f, .2f)];
        foreach (var (x, z, size, heat) in IsSingle ? tongues[..3] : tongues)
        {
            var visual = sceneObject.AddChild("Root", new(x, 0, z), new(0, 0, -x * 22), size).AddModel("Tongue", tongue);
            visual.Require<ModelRenderer>().Colour = OuterColour.Mix(InnerColour, heat);
            flicker.tongues.Add(visual.Transform);
        }
        flicker.glow = sceneObject.AddChild("Glow", new(0, .9f, -.75f)).Add<Glow>();
        flicker.glow.Colour = OuterColour.Mix(InnerColour, .55f);
        flicker.glow.Radius = 2.2f;
        flicker.glow.Range = Range;
    }
}
