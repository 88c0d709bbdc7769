namespace Mobbi.WinterHoliday;

/// <summary>
/// Santa's reindeer. Taps and happy children lift its spirit, and a high spirit lifts the reindeer: it floats among its stars until that
/// has run out.
/// </summary>
public sealed class ReinDeer : Animal
{
    /// <summary>More spirit than this lifts it, and with hardly any it lands.⧉2</summary>
    const float LiftThreshold = .5f;
    const float LandThreshold = .01f;

    /// <summary>Slower hands do not turn it round, in units a second.</summary>
    const float TurningSpeed = .5f;

    public ParticleSystem bigStarsParticleSystem = null!;
    public ParticleSystem starDustParticleSystem = null!;

    /// <summary>How much spirit it loses in a second.</summary>
    public float spiritGoAwayRate = 1;

    public float levitatingHeight = 2;
    public float levitatingSmoothTime = 2;

    /// <summary>What it looks at while a finger carries it.</summary>
    public Transform draggingFocalPoint = null!;

    public SoundClip reindeerLevitationClip = null!;

    public SoundClip[] onTapSparklesClips = [];

    Coroutine? levitation;
    VelocityTracker hand;
    float spirit;
    float drainRate = 1;
    float bigStars;
    float starDust;
    float zPos;

    public bool IsLevitating => levitation is { IsRunning: true };

    /// <param name="depleteRate">How fast it all runs out from now on, as a share of the usual pace.</param>
    public void AddSpirit(float value, float depleteRate)
    {
        drainRate = depleteRate;
        spirit = Math.Clamp(spirit + value, 0, 1);
        bigStarsParticleSystem.Emit((int)MathF.Round(bigStars));
        starDustParticleSystem.Emit((int)MathF.Round(starDust));
        if (!IsInAir) Rise();
    }

    /// <summary>Cheered up in its fall, it bounces back.</summary>
    public override void Land()
    {
        base.Land();
        Rise();
    }

    public void SwishTail() => animator.SetTrigger("TailSwish");

    public override void OnTap(PointerEvent eventData)
    {
        AddSpirit(.6f, 1);
        PlayOnce(Chance.Pick(onTapSparklesClips));
    }

    /// <summary>Let go in high spirits, it floats on from there.</summary>
    public override void Drop()
    {
        if (spirit > LiftThreshold) Levitate();
        else base.Drop();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!IsLevitating && !IsInAir && SnapPeg is null && spirit > LiftThreshold) Levitate();
        ObjectOfInterest = null;
        if (IsClumsyTap(eventData)) OnTap(eventData);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        (bigStars, starDust, zPos) = (bigStarsParticleSystem.Rate, starDustParticleSystem.Rate, Transform.Position.Z);
        Run(SwishNowAndThen());
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        spirit = Math.Clamp(spirit - Time.Delta * spiritGoAwayRate * drainRate, 0, 1);
        float shine = Math.Clamp(2 * spirit, 0, 1);
        bigStarsParticleSystem.Rate = bigStars * shine;
        starDustParticleSystem.Rate = starDust * shine;
    }

    /// <summary>A finger ends the float.</summary>
    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        levitation?.Stop();
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        hand = new(Transform.Position);
        ObjectOfInterest = draggingFocalPoint;
    }

    /// <summary>It faces the way that it is pulled, also in the air.</summary>
    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        hand.Update(position);
        if (MathF.Abs(hand.Velocity.X) > TurningSpeed) dragDir = MathF.Sign(hand.Velocity.X);
        base.HandleOnDragUpdate(position,
            GeometryClasses.SmoothDampRotation(Transform.Rotation, SideRotation(dragDir), ref snapRotVelocity, snapSmoothTime), eventData);
    }

    void Rise()
    {
        if (spirit <= LiftThreshold || SnapPeg is not null || IsLevitating || IsDragged) return;
        Levitate();
        PlayOnce(reindeerLevitationClip);
    }

    void Levitate() => Restart(ref levitation, Float());

    IEnumerator<Wait> Float()
    {
        IsInAir = false;
        if (Transform.Position.Y <= floorLevel)
            CameraEffects.Instance.OrNull()?.ZoomFocus(Transform.Position.Add(y: 1.5f), distance: 8, duration: 4, smoothTime: 4);
        var speed = Vector3.Zero;
        bool isSurprised = false;
        try
        {
            while (spirit > LandThreshold)
            {
                var target = new Vector3(Transform.Position.X, spirit > LiftThreshold ? levitatingHeight : floorLevel, zPos);
                var position = Smooth.Damp(Transform.Position, target, ref speed, levitatingSmoothTime);
                Transform.Position = position with { Y = MathF.Max(position.Y, floorLevel) };
                animator.SetBool("isLevitating", Transform.Position.Y > .1f);
                // Each new rise takes it by surprise.
                if (speed.Y > 0 && !isSurprised) animator.SetTrigger("LevitatingSurprise");
                isSurprised = speed.Y > 0;
                yield return Wait.Frame;
            }
            Transform.Position = Transform.Position with { Y = floorLevel };
        }
        finally
        {
            animator.SetBool("isLevitating", false);
        }
    }

    IEnumerator<Wait> SwishNowAndThen()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(4, 8f));
            SwishTail();
        }
    }
}
