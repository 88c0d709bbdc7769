namespace Mobbi.WinterHoliday;

/// <summary>What carries a skater over the ice: how fast and which way, how he leans into his arcs, and how it sounds.</summary>
sealed class SkatingMotion(Skater skater)
{
    static readonly int leanHash = Animator.Hash("lean");

    public Vector3 velocity;

    /// <summary>Units a second that he wants to go. His velocity follows.</summary>
    public float speed;

    SoundSource source = null!;
    Vector3 smoothing;
    float lean = .5f;
    bool isRightStroke;

    public void PutOn()
    {
        source = skater.Object.AddChild("Blades").Add<SoundSource>();
        source.CopySettings(skater.aSource!);
        source.Clip = skater.skateLoopClip;
        source.Loops = true;
    }

    public void Play() => source.Play();

    public void Stop() => source.Stop();

    /// <summary>Louder the nearer he is, and higher the faster.</summary>
    public void UpdateSound(FrozenLake lake)
    {
        float near = GeometryClasses.GetNormalizedProgressValue(skater.Transform.Position.Z, lake.Transform.Position.Z + lake.outerRadius,
            lake.Transform.Position.Z - lake.outerRadius, clamp: true);
        source.Volume = near * speed / skater.maxSkateSpeed;
        source.Pitch = .5f + speed / skater.maxSkateSpeed / 2;
    }

    /// <summary>Pushes off, with one leg after the other.</summary>
    public void Stroke()
    {
        isRightStroke = !isRightStroke;
        skater.animator.SetBool("isRightStroke", isRightStroke);
        skater.animator.SetTrigger("SkateStroke");
        speed = (speed + skater.baseSkateStrokeSpeedIncrement) * skater.skateStrokeSpeedMultiplier;
        velocity = velocity.Normalized() * speed;
    }

    /// <summary>Along a circle, onto which he is led back from outside.</summary>
    public void Steer(Vector3 centre, float radius, float dir, float smoothTime)
    {
        var from = (skater.Transform.Position - centre).With(y: 0);
        var wish = new Vector3(dir * from.Z, 0, -dir * from.X).Normalized() * speed;
        if (from.Length() > radius)
        {
            var ahead = (from + wish).With(y: 0).Normalized() * radius;
            wish = (ahead - from).Normalized() * speed;
        }
        var previous = velocity;
        velocity = Smooth.Damp(velocity, wish, ref smoothing, smoothTime).With(y: 0);
        skater.Transform.Position += velocity * Time.Delta;
        if (velocity.LengthSquared() > 1e-4f) skater.Transform.Rotation = Angle.LookRotation(velocity);
        // Whoever turns leans into it.
        float angle = previous.X * velocity.Z - previous.Z * velocity.X;
        float bend = Math.Clamp(-angle / MathF.Max(speed, .5f) / MathF.Max(Time.Delta, .001f) * .18f, -.45f, .45f);
        lean += (.5f + bend - lean) * MathF.Min(6 * Time.Delta, 1);
        skater.animator.SetFloat(leanHash, lean);
    }

    public void Straighten() => skater.animator.SetFloat(leanHash, lean = .5f);
}
