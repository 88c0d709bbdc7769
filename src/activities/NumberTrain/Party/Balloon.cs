namespace Mobbi.NumberTrain;

/// <summary>
/// Balloon that the player can give to a rider. Deflates while pressed, and flies away when released, unless a rider is holding it. When it
/// is dragged away, a new balloon inflates in its place.
/// </summary>
public sealed class Balloon : CelebrationProp
{
    /// <summary>Height where a released balloon is destroyed, in units.</summary>
    const float MaxHeight = 20;

    /// <summary>Inflation rate, as a fraction of a full balloon per second.</summary>
    const float InflationSpeed = 1;

    /// <summary>Deflation rate while pressed, as a fraction of a full balloon per second.</summary>
    const float DeflationSpeed = .5f;

    /// <summary>Upward acceleration of a released balloon, in units per second squared.</summary>
    public float acceleration = 1;

    /// <summary>Collider of the balloon without its string.</summary>
    public Collider topPartCollider = null!;

    public RiggedModelRenderer modelRenderer = null!;

    public Colour[] colours = [];

    public SoundClip inflateClip = null!;

    public SoundSource aSource = null!;

    public Animator animator = null!;

    Coroutine? filling;
    Coroutine? flying;

    // Amount of air in the balloon, from 0 for empty to 1 for full.
    float fill = 1;

    /// <summary>Whether a new balloon inflates in this one's place when the player drags it away.</summary>
    public bool IsRespawning { get; set; } = true;

    public void SetColor(int colorIndex) => modelRenderer.Colours.Fill(colours[colorIndex % colours.Length]);

    /// <summary>Sets how full the balloon is.</summary>
    /// <param name="progress">Amount of air, from 0 (empty) to 1 (full).</param>
    public void SetFill(float progress)
    {
        fill = progress;
        animator.SetFloat("FillAmount", progress);
    }

    /// <summary>Gradually inflates the balloon to its full size.</summary>
    public void Inflate()
    {
        if (fill < .5f) aSource.PlayOneShot(inflateClip);
        Restart(ref filling, ChangeFill(1, InflationSpeed));
    }

    /// <summary>Whether a pointer is over the balloon itself, not its string.</summary>
    public bool HitTopPartOfBalloon(PointerEvent pointer) => pointer.ObjectUnderPointer == topPartCollider.Object;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (pointer != touchEventData) return;
        flying?.Stop();
        if (!HitTopPartOfBalloon(pointer)) return;
        Sound.Restart("balloon_squeak", Transform);
        Restart(ref filling, ChangeFill(0, DeflationSpeed));
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        filling?.Stop();
        if (!IsRespawning) return;
        InflateSuccessor();
        IsRespawning = false;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        base.OnPointerUp(pointer);
        Inflate();
        bool isLoose = Transform.Parent is null && !IsRespawning;
        if (isLoose) FlyAway();
    }

    /// <summary>Makes the balloon fly away, unlike other party props, which return to their place.</summary>
    public override void SnapBack()
    {
        Holder = null;
        Transform.Parent = null;
        IsRespawning = false;
        FlyAway();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetColor(GameRandom.Range(0, colours.Length));
        RunCoroutine(SwayInWind());
    }

    // Creates a balloon that grows at the initial position of this balloon.
    void InflateSuccessor()
    {
        var successor = CelebrationStation.Instance.balloonPrefab.Copy(position: InitPosition, isActive: true).Require<Balloon>();
        successor.SetFill(0);
        successor.Inflate();
    }

    // Coroutine that bends the balloon from side to side. The animator parameter "BendAmount" ranges from 0 to 1, where 0.5 is upright.
    IEnumerator<Wait> SwayInWind()
    {
        const float Upright = .5f;
        const float MinBend = .1f;
        const float MaxBend = .5f;
        // Time that the balloon takes to bend from one side to the other, in seconds.
        const float SecondsPerBend = 4;
        float bend = Upright;
        for (int side = -1; ; side = -side)
        {
            float start = bend;
            float end = Upright + side * GameRandom.Range(MinBend, MaxBend);
            yield return Over(SecondsPerBend * MathF.Abs(end - start), progress =>
            {
                bend = Blend.Lerp(start, end, Easing.Quadratic.InOut(progress));
                animator.SetFloat("BendAmount", bend);
            });
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> ChangeFill(float target, float speed)
    {
        while (fill != target)
        {
            SetFill(fill.MoveToward(target, speed * Time.Delta));
            yield return Wait.NextFrame;
        }
    }

    void FlyAway() => Restart(ref flying, Rise());

    IEnumerator<Wait> Rise()
    {
        Transform.Rotation = Angle.Euler(0, Transform.EulerAngles.Y, 0);
        for (float speed = 0; Transform.Position.Y < MaxHeight; speed += acceleration * Time.Delta)
        {
            Transform.Position = Transform.Position.Add(y: speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        Object.Destroy();
    }
}
