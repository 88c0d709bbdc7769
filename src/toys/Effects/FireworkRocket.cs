namespace Toybox.Toys.Effects;

/// <summary>
/// One shot of a <see cref="CelebrationEffect"/>: it grows, flies in an arc towards the middle, and bursts at the end or at a touch.
/// </summary>
public class FireworkRocket : Component, IPointerDown
{
    public IReadOnlyList<Texture> pictures = [FireworkEffects.Star, FireworkEffects.Twinkle, FireworkEffects.Flower];

    public IReadOnlyList<Tint> colours = FireworkEffects.Colours;

    /// <summary>Seconds.⧉2</summary>
    public FloatRange scaleUpDuration = (.2f, .5f);
    public FloatRange shootingDuration = (1, 2.5f);

    /// <summary>Its width, in a picture that is <see cref="CelebrationEffect.Height"/> high.</summary>
    public FloatRange size = (.5f, 1);

    /// <summary>Multiplies <see cref="direction"/>.</summary>
    public FloatRange speedRange = (3, 8);

    /// <summary>For one that starts on the left.</summary>
    public Vector2 direction = new(.5f, .75f);

    /// <summary>Units a second each second, and degrees a second.⧉2</summary>
    public float fall = 4.2f;
    public float spinSpeed = 60;

    /// <summary>How far it wobbles like a soap bubble; one that does leaves no sparks behind.</summary>
    public float wobble;

    /// <summary>1 is a whole <see cref="FireworkEffects.Firework"/>.</summary>
    public float burstSize = .6f;

    public string? burstSound = "fireworks_short_01";

    SpriteRenderer display = null!;
    ParticleSystem? tail;
    Coroutine? flight;

    public void OnPointerDown(PointerEvent pointer) => Explode();

    public void Explode()
    {
        if (flight is not { IsRunning: true }) return;
        flight.Stop();
        Burst();
    }

    protected override void OnStarted()
    {
        display = Object.AddChild("Display", scale: 0).Add<SpriteRenderer>(sprite =>
        {
            sprite.Texture = Chance.Pick(pictures);
            sprite.Colour = Chance.Pick(colours);
            sprite.Size = Vector2.One;
            sprite.SortingOrder = CelebrationEffect.BaseSortingOrder + 1;
        });
        display.Object.Add<SphereCollider>(ball => (ball.Radius, ball.IsTrigger) = (.7f, true));
        if (wobble == 0) tail = Object.AddChild("Tail").Add<ParticleSystem>(Sparkle);
        flight = Run(Fly());
    }

    static float RandomIn(FloatRange range) => range.Lerp(Chance.Value);

    void Sparkle(ParticleSystem sparks)
    {
        sparks.Texture = FireworkEffects.Twinkle;
        sparks.StartColours = [display.Colour, display.Colour, Tint.White];
        sparks.Rate = 36;
        sparks.Shape = EmissionShape.Sphere(.1f);
        sparks.Speed = .3f;
        sparks.Size = (.16f, .32f);
        sparks.Lifetime = (.35f, .6f);
        sparks.SizeOverLife = KeyCurve.Linear((0, 1), (1, 0));
        sparks.SortingOrder = CelebrationEffect.BaseSortingOrder;
    }

    IEnumerator<Wait> Fly()
    {
        float seconds = RandomIn(shootingDuration);
        float growing = RandomIn(scaleUpDuration);
        float width = RandomIn(size);
        float beat = Chance.Range(5, 9f);
        var velocity = new Vector3(Transform.LocalPosition.X < 0 ? direction.X : -direction.X, direction.Y, 0) * RandomIn(speedRange);
        for (float time = 0; time < seconds && !IsLeavingTheSky(velocity); time += Time.Delta)
        {
            float squash = wobble * MathF.Sin(time * beat);
            display.Transform.LocalScale = new Vector3(1 + squash, 1 - squash, 1) * width * MathF.Min(time / growing, 1);
            display.Transform.Rotate(z: spinSpeed * Time.Delta);
            Transform.LocalPosition += velocity * Time.Delta;
            velocity.Y -= fall * Time.Delta;
            yield return Wait.Frame;
        }
        Burst();
    }

    // It bursts in the upper half of the picture, where it is seen and hides nobody.
    bool IsLeavingTheSky(Vector3 velocity) =>
        Transform.LocalPosition.Y / CelebrationEffect.Height is var height && (velocity.Y < 0 ? height < .18f : height > .32f);

    void Burst()
    {
        display.Object.IsActive = false;
        tail?.Stop();
        var burst = Object.AddChild("Burst", scale: burstSize);
        FireworkEffects.Firework.Build(burst);
        foreach (var sparks in burst.GetAllBelow<ParticleSystem>()) sparks.SortingOrder = CelebrationEffect.BaseSortingOrder;
        var shell = burst.Require<ParticleSystem>();
        shell.Texture = display.Texture;
        shell.StartColours = [display.Colour, display.Colour, Tint.Lerp(display.Colour, Tint.White, .5f)];
        if (burstSound is not null) Sound.Play(burstSound, Transform, volume: .6f, pitch: Chance.Range(.9f, 1.15f));
        CallAfter(shell.Lifetime.Max + shell.Duration, Object.Destroy);
    }
}
