namespace Toybox.Examples;

/// <summary>Flames that dance, higher for a while when they are fed.</summary>
public sealed class Campfire : Friend
{
    const float Most = 2.1f, Cooling = .12f;

    readonly List<Transform> flames = [];
    readonly List<float> sizes = [];
    float heat = 1;

    public Campfire() => (call, callSound) = ("Wobble", "fire_blaze");

    /// <summary>Stones, wood and flames.</summary>
    public void Build(Scene scene)
    {
        for (int i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            scene.Add(Toy.Stone(kind: i % 3), new(1.75f * sin, 0, 1.75f * cos), i * 77, .62f, Transform);
        }
        for (int i = 0; i < 3; i++) scene.Add(Toy.Log(2), new(0, .1f + .12f * i, 0), i * 60 + 10, .8f, Transform);
        Colour red = Palette.Carrot.Mix(Palette.Poppy, .45f), orange = Palette.Carrot, yellow = Palette.Honey;
        foreach (var (colour, x, z, size) in new[]
        {
            (red, -.75f, .3f, 1f), (red, .8f, .35f, 1.1f), (red, .1f, .5f, 1.65f), (orange, -.35f, 0, 1.15f), (orange, .42f, -.05f, 1), (yellow, .02f, -.4f, .85f),
        })
        {
            var flame = scene.Paint("Flame", Model.Of(b =>
            {
                b.Paint = colour.Lit(.9f, coloured: true);
                b.Turn(18, .1f, new(0, .1f), new(.2f, .12f), new(.62f, .6f), new(.5f, 1.05f), new(.2f, 1.55f), new(0, 2));
            }), new(x, .35f, z), parent: Transform);
            sizes.Add(size);
            flames.Add(flame);
        }
        Object.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, 1.4f, 0), new(3.4f, 2.8f, 2.4f)));
        Object.With<Halo>(halo => halo.Radius = 3.4f);
    }

    public void Feed()
    {
        heat = Most;
        Sparks(2);
    }

    public override void Invite() => Sparks(1);

    protected override void HandleTap()
    {
        heat = MathF.Max(heat, 1.4f);
        Sparks(1.3f);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        heat = MathF.Max(heat - Cooling * Time.Delta, 1);
        float now = (float)(Time.Now % 1000);
        for (int i = 0; i < flames.Count; i++)
        {
            float lick = .13f * MathF.Sin(now * (7 + i) + i * 2) + .07f * MathF.Sin(now * (13 - i));
            flames[i].LocalScale = new Vector3(1 - lick * .6f, 1 + lick, 1 - lick * .6f) * heat * sizes[i];
            flames[i].LocalAngles = new(0, 0, 9 * MathF.Sin(now * 3 + i * 1.7f));
        }
    }

    void Sparks(float size)
    {
        this.Burst(Spray.Stars, Transform.Position + new Vector3(0, 2 * heat, 0), size * .6f);
        Sound.Play("fire_blaze", Transform);
    }
}
