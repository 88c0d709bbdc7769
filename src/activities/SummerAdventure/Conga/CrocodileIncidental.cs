using Toybox.Toys.Motion;
using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Component for a crocodile that comes to the surface of the river at intervals and peeks out of the water. A tap makes it snap, which
/// frightens all conga dancers.
/// </summary>
sealed class CrocodileIncidental : AbstractTappable
{
    /// <summary>Y coordinate of the crocodile while it is hidden under water.</summary>
    const float HiddenLevel = -.9f;

    /// <summary>Y coordinate of the crocodile at the surface.</summary>
    const float SurfacedLevel = -.15f;

    /// <summary>Time that the crocodile takes to surface, and to dive, in seconds.</summary>
    const float SwimTime = 2;

    const float FirstRevealDelay = 12;
    const float RevealInterval = 32;
    const float PeekTime = 12;
    const float SnapTime = .6f;
    const float RippleRate = 4;

    static readonly int peekAmount = Animator.Hash("PeekAmount");
    static readonly int biteUp = Animator.Hash("BiteUp");

    // Must be declared above the controller, because static fields are initialised in this order.
    static readonly Clip bitingUp = Clip.Once("BiteUp", seconds: .9f, static (pose, t) =>
    {
        float rise = InterpolateKeys(t, (0, -.1f), (.08f, 0), (.24f, 1.08f), (.34f, 1), (.55f, 1), (.9f, 0));
        float gape = InterpolateKeys(t, (.05f, 0), (.2f, 1), (.3f, 1), (.36f, 0), (.46f, .7f), (.54f, 0));
        pose.Move(Root, y: 1.5f * rise);
        pose.Rotate(Hips, x: -46 * rise);
        pose.Rotate(Head, x: -16 * rise - 12 * gape);
        pose.Rotate(Jaw, x: 46 * gape);
    });

    /// <summary>
    /// Animation clip in which the crocodile raises its head. The time in the clip is how far the head is raised, from 0 to 1.
    /// </summary>
    static readonly Clip raisingHead = Clip.Loop("Peeping", seconds: 1, static (pose, t) =>
    {
        pose.Move(Root, y: .75f * t);
        pose.Rotate(Hips, x: -26 * t);
        pose.Rotate(Head, x: 16 * t);
    });

    public Animator animator = null!;
    public SA_SplashController splashController = null!;
    public ParticleSystem particles = null!;

    bool isInteractable;
    Coroutine? swimming;
    Coroutine? peeking;

    /// <summary>
    /// Animator controller of the crocodile, which lies flat in the water. The parameter PeekAmount raises its head, from 0 to 1. The
    /// trigger BiteUp makes it leap out of the water and snap.
    /// </summary>
    public static AnimatorController Controller { get; } = AnimalControllers.Animal.With("Crocodile",
        WhenTriggered("BiteUp", bitingUp) with { BlendSeconds = .03f },
        While("PeekAmount > .01", raisingHead) with { TimeParameter = "PeekAmount" });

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
        var snout = Transform.Position.Add(x: -.5f) with { Y = 0 };
        splashController.SplashAt(snout, 1.5f);
        After(ref peeking, SnapTime, Hide);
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
