namespace Toybox.Toys.Effects;

/// <summary>
/// Rocket of a <see cref="CelebrationEffect"/>. Flies in an arc towards the centre of the screen, and explodes at the end or when tapped.
/// </summary>
public class FireworkRocket : Component, IPointerDown
{
    public IReadOnlyList<Texture> pictures = [FireworkEffects.Star, FireworkEffects.Twinkle, FireworkEffects.Flower];

    public IReadOnlyList<RgbaColour> colours = FireworkEffects.Colours;

    /// <summary>Time for the rocket to grow to full size, in seconds. Picked at random from the range.</summary>
    public FloatRange scaleUpDuration = (.2f, .5f);

    /// <summary>Maximum flight time, in seconds. Picked at random from the range.</summary>
    public FloatRange shootingDuration = (1, 2.5f);

    /// <summary>
    /// Width of the rocket, picked at random from the range. The screen is <see cref="CelebrationEffect.Height"/> units high.
    /// </summary>
    public FloatRange size = (.5f, 1);

    /// <summary>
    /// Speed multiplier for <see cref="direction"/>, picked at random from the range. The result is the initial velocity in units per
    /// second.
    /// </summary>
    public FloatRange speedRange = (3, 8);

    /// <summary>Launch direction on the left side of the screen. Mirrored for rockets on the right.</summary>
    public Vector2 direction = new(.5f, .75f);

    /// <summary>Downward acceleration, in units per second squared.</summary>
    public float gravity = 4.2f;

    /// <summary>Rotation speed, in degrees per second.</summary>
    public float spinSpeed = 60;

    /// <summary>Amplitude of the squash-and-stretch wobble, as a fraction of the rocket's size. 0 for none.</summary>
    public float wobbleAmount;

    /// <summary>Whether the rocket leaves a trail of sparks.</summary>
    public bool hasTail = true;

    /// <summary>Scale of the explosion, relative to a full <see cref="FireworkEffects.Firework"/>.</summary>
    public float burstSize = .6f;

    public string? burstSound = "fireworks_short_01";

    SpriteRenderer spriteRenderer = null!;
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
        spriteRenderer = AddPicture();
        if (hasTail) tail = Object.AddChild("Tail").Add<ParticleSystem>(ConfigureTail);
        flight = RunCoroutine(Fly());
    }

    static float PickRandom(FloatRange range) => range.Lerp(GameRandom.NextValue);

    SpriteRenderer AddPicture()
    {
        var picture = Object.AddChild("Display", scale: 0).Add<SpriteRenderer>(sprite =>
        {
            sprite.Texture = GameRandom.Pick(pictures);
            sprite.Colour = GameRandom.Pick(colours);
            sprite.Size = Vector2.One;
            sprite.SortingOrder = CelebrationEffect.BaseSortingOrder + 1;
        });
        picture.Object.Add<SphereCollider>(static collider =>
        {
            collider.Radius = .7f;
            collider.IsTrigger = true;
        });
        return picture;
    }

    void ConfigureTail(ParticleSystem sparks)
    {
        sparks.Texture = FireworkEffects.Twinkle;
        sparks.StartColourChoices = [spriteRenderer.Colour, spriteRenderer.Colour, RgbaColour.White];
        sparks.Rate = 36;
        sparks.Shape = EmissionShape.Sphere(.1f);
        sparks.Speed = .3f;
        sparks.Size = (.16f, .32f);
        sparks.Lifetime = (.35f, .6f);
        sparks.SizeOverLife = KeyframeCurve.Linear((0, 1), (1, 0));
        sparks.SortingOrder = CelebrationEffect.BaseSortingOrder;
    }

    IEnumerator<Wait> Fly()
    {
        float seconds = PickRandom(shootingDuration);
        float growSeconds = PickRandom(scaleUpDuration);
        float width = PickRandom(size);
        float wobbleSpeed = GameRandom.Range(5, 9f);
        float directionX = Transform.LocalPosition.X < 0 ? direction.X : -direction.X;
        var velocity = new Vector3(directionX, direction.Y, 0) * PickRandom(speedRange);
        for (float time = 0; time < seconds && !IsLeavingTheSky(velocity); time += Time.Delta)
        {
            float squash = wobbleAmount * MathF.Sin(time * wobbleSpeed);
            spriteRenderer.Transform.LocalScale = new Vector3(1 + squash, 1 - squash, 1) * width * MathF.Min(time / growSeconds, 1);
            spriteRenderer.Transform.Rotate(z: spinSpeed * Time.Delta);
            Transform.LocalPosition += velocity * Time.Delta;
            velocity.Y -= gravity * Time.Delta;
            yield return Wait.NextFrame;
        }
        Burst();
    }

    // Returns whether the rocket is about to leave the upper half of the screen. Rockets burst there, where they do not hide the
    // characters.
    bool IsLeavingTheSky(Vector3 velocity)
    {
        const float Top = .32f, Bottom = .18f;
        float height = Transform.LocalPosition.Y / CelebrationEffect.Height;
        bool isFalling = velocity.Y < 0;
        return isFalling ? height < Bottom : height > Top;
    }

    void Burst()
    {
        spriteRenderer.Object.IsActive = false;
        tail?.Stop();
        var shell = AddBurst();
        if (burstSound is not null) Sound.Play(burstSound, Transform, volume: .6f, pitch: GameRandom.Range(.9f, 1.15f));
        CallAfter(shell.Lifetime.Max + shell.Duration, Object.Destroy);
    }

    /// <summary>Adds the explosion in the rocket's colour. Returns its main particle system.</summary>
    ParticleSystem AddBurst()
    {
        var burst = Object.AddChild("Burst", scale: burstSize);
        FireworkEffects.Firework.Build(burst);
        foreach (var sparks in burst.GetAllInChildren<ParticleSystem>()) sparks.SortingOrder = CelebrationEffect.BaseSortingOrder;

        var colour = spriteRenderer.Colour;
        var shell = burst.Require<ParticleSystem>();
        shell.Texture = spriteRenderer.Texture;
        shell.StartColourChoices = [colour, colour, RgbaColour.Lerp(colour, RgbaColour.White, .5f)];
        return shell;
    }
}
