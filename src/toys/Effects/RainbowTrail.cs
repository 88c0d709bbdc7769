namespace Toybox.Toys.Effects;

/// <summary>A rainbow that streams out behind a vehicle, along the negative x of its object, with stars and glitter.</summary>
/// <example when="Rides and drives" seen="FoodFun/Delivery"/>
public class RainbowTrail : Component
{
    const int Points = 40;

    static readonly Tint[] colours =
        [new Colour(0xF0483E), new Colour(0xFF9A1F), Palette.Honey, Palette.Lime, new Colour(0x3FA9F5), new Colour(0x9160D0)];
    static readonly KeyCurve roundEnd = KeyCurve.Linear((0, .6f), (.15f, 1), (.965f, 1), (1, .55f));

    /// <summary>In its own units, when all of it is out.⧉2</summary>
    public float length = 10;
    public float width = 1.5f;

    /// <summary>Twinkles a second.</summary>
    public float glitterRate = 9;

    LineRenderer[] bands = [];
    ParticleSystem[] sparkles = [];
    Coroutine? change;
    float swell;

    /// <summary>The share of its length that is out.</summary>
    public float Extent { get; private set; }

    public bool IsShown => change is { IsRunning: true } || Extent > 0;

    /// <summary>Streams out and stays until <see cref="Hide"/>.</summary>
    /// <param name="wave">By how much it then grows and shrinks, over and over.</param>
    public void Show(float seconds, float extent = .6f, float wave = 0)
    {
        float from = Extent;
        AnimateExtent(seconds, progress => float.Lerp(from, extent, progress), () => change = Run(Wave(extent, wave)));
        Sparkle(true);
    }

    public void Hide(float seconds)
    {
        float from = Extent;
        AnimateExtent(seconds, progress => from * (1 - progress), null);
        Sparkle(false);
    }

    /// <summary>Streams out, stays and draws in again; each in seconds.</summary>
    public void Play(float grow, float hold, float shrink, float extent = .6f)
    {
        float from = Extent;
        AnimateExtent(grow + hold, progress => float.Lerp(from, extent, MathF.Min(progress * (grow + hold) / grow, 1)), () => Hide(shrink));
        Sparkle(true);
    }

    /// <summary>Is gone at once.</summary>
    public void Clear()
    {
        change?.Stop();
        Extent = 0;
        foreach (var band in bands) band.IsEnabled = false;
        foreach (var system in sparkles) system.Stop(clear: true);
    }

    protected override void OnCreated()
    {
        // A copy has its parts already.
        if (bands.Length > 0) return;
        bands = [.. colours.Select(colour => Object.AddChild("Band").Add<LineRenderer>(line =>
        {
            line.Colour = colour;
            line.Count = Points;
            line.WidthCurve = roundEnd;
            line.IsTube = true;
            line.IsEnabled = false;
            line.UsesWorldSpace = false;
        }))];
        sparkles = [AddSparkles(FireworkEffects.Star, Palette.Honey), AddSparkles(FireworkEffects.Twinkle, Tint.White)];
    }

    protected override void OnDisabled() => Clear();

    protected override void OnLateUpdate()
    {
        swell += Time.Delta * 9;
        for (int i = 0; i < bands.Length; i++)
        {
            var band = bands[i];
            band.IsEnabled = Extent > 0;
            if (Extent <= 0) continue;
            float across = .5f - (i + .5f) / bands.Length;
            float reach = length * Extent * (1 - .4f * across * across);
            band.Width = 1.45f * width / bands.Length * Transform.Scale.Y;
            for (int point = 0; point < Points; point++)
            {
                // It comes out narrow and straight, and spreads and flutters further back.
                float back = reach * point / (Points - 1);
                float free = 1 - MathF.Exp(-1.6f * back / width);
                band[point] = new(-back, width * (across * (.5f + .5f * free) + .13f * free * MathF.Sin(2.2f * back / width - swell)), 0);
            }
        }
    }

    ParticleSystem AddSparkles(Texture texture, Tint colour) =>
        Object.AddChild("Sparkles", angles: new(0, -90, 0)).Add<ParticleSystem>(system =>
    {
        system.Texture = texture;
        system.StartColours = [colour];
        system.SimulatesInWorld = false;
        system.PlaysOnStart = false;
        system.Rate = 6;
        system.Shape = EmissionShape.Cone(14, width * .5f);
        system.Speed = (length * .4f, length * .65f);
        system.Size = (width * .18f, width * .36f);
        system.Lifetime = (.9f, 1.3f);
        system.Spin = (-180, 180);
        system.SizeOverLife = KeyCurve.Linear((0, 0), (.2f, 1), (.7f, 1), (1, 0));
        system.SortingOrder = 1;
    });

    void Sparkle(bool on)
    {
        sparkles[^1].Rate = glitterRate;
        foreach (var system in sparkles)
            if (on) system.Play();
            else system.Stop();
    }

    void AnimateExtent(float seconds, Func<float, float> extent, Action? onComplete)
    {
        Over(ref change, MathF.Max(seconds, Numbers.Epsilon), progress => Extent = extent(progress), onComplete: onComplete);
    }

    IEnumerator<Wait> Wave(float around, float by)
    {
        for (float time = 0; ; time += Time.Delta)
        {
            Extent = around + by * MathF.Sin(4.5f * time);
            yield return Wait.Frame;
        }
    }
}
