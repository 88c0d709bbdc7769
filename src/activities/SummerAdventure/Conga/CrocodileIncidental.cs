namespace Mobbi.SummerAdventure;

/// <summary>
/// Crocodile that surfaces at intervals and peeks out of the river. When tapped, it bites and startles all dancers in the conga line.
/// </summary>
sealed class CrocodileIncidental : AbstractTappable
{
    /// <summary>Y coordinate of the crocodile while it is submerged.</summary>
    const float HiddenLevel = -.9f;

    /// <summary>Y coordinate of the crocodile while it is at the surface.</summary>
    const float SurfacedLevel = -.15f;

    /// <summary>Time that the crocodile takes to surface or dive, in seconds.</summary>
    const float SwimTime = 2;

    const float FirstRevealDelay = 12;
    const float RevealInterval = 32;
    const float PeekTime = 12;
    const float BiteTime = .6f;
    const float RippleRate = 4;

    static readonly int peekAmount = Animator.Hash("PeekAmount");
    static readonly int biteUp = Animator.Hash("BiteUp");

    public Animator animator = null!;
    public SA_SplashController splashController = null!;
    public ParticleSystem particles = null!;

    bool isInteractable;
    Coroutine? swimming;
    Coroutine? peeking;

    protected override void OnCreated()
    {
        base.OnCreated();
        Transform.Position = Transform.Position with { Y = HiddenLevel };
        particles.Rate = 0;
    }

    protected override void OnStarted() => CallEvery(RevealInterval, Reveal, first: FirstRevealDelay);

    protected override void HandleTap()
    {
        if (!isInteractable) return;
        isInteractable = false;
        peeking?.Stop();
        swimming?.Stop();
        particles.Rate = 0;
        animator.SetTrigger(biteUp);
        CongaVineSceneController.Instance.JumpScareAnimals();
        SplashAtSnout();
        After(ref peeking, BiteTime, Hide);
    }

    void SplashAtSnout()
    {
        const float SnoutOffsetX = -.5f, SplashSize = 1.5f;
        var snout = Transform.Position.Add(x: SnoutOffsetX) with { Y = 0 };
        splashController.SplashAt(snout, SplashSize);
    }

    void Reveal()
    {
        isInteractable = true;
        Transform.Position = Transform.Position with { Y = HiddenLevel };
        SwimTo(SurfacedLevel);
        Restart(ref peeking, PeekOut());
    }

    void Hide()
    {
        animator.SetFloat(peekAmount, 0);
        particles.Rate = 0;
        SwimTo(HiddenLevel);
    }

    void SwimTo(float level)
    {
        var start = Transform.Position;
        Over(ref swimming, SwimTime, progress => Transform.Position = start with { Y = float.Lerp(start.Y, level, progress) });
    }

    // Makes the crocodile raise its head out of the water twice, to a random height.
    IEnumerator<Wait> PeekOut()
    {
        yield return Wait.Seconds(SwimTime / 2);
        particles.Rate = RippleRate;
        yield return Wait.Seconds(SwimTime / 2);
        float maxAmount = GameRandom.Range(.3f, .6f);
        yield return Over(PeekTime, progress => animator.SetFloat(peekAmount, MathF.Abs(MathF.Sin(progress * MathF.Tau)) * maxAmount));
        Hide();
    }
}
