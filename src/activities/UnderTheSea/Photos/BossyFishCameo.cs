namespace Mobbi.UnderTheSea;

/// <summary>
/// The bossy fish on a visit. It hides and is found by a tap; in the open it darts off, and three quick taps make it dizzy.
/// </summary>
public sealed class BossyFishCameo : Component, ISnapHappyCameo, IPointerDown
{
    const float DartDepth = -.9f;
    const float ScareDistance = 3.5f;
    const float RestSeconds = 1.8f;

    public Animator animator = null!;
    public ParticleSystem[] pSystem = [];
    public ParticleSystem pSystemFart = null!;
    public ParticleSystem pSystemDizzy = null!;
    public SoundClip tapClip = Sound.Clip("swish");
    public SoundClip fishFart = Sound.Clip("fart_small");
    public SoundClip suprisedClip = Sound.Clip("sfx_boing_small");

    // Swims, darts, turns and the way into hiding end each other.
    readonly RunToken swimToken = new();
    readonly RunToken restToken = new();
    Coroutine? dizziness;
    Transform hidingPoint = null!;
    float rotVelocity;
    int dizzyCount;
    bool isExiting;
    bool isPerformingInteraction;
    bool doForceExit;

    /// <summary>From the moment that it sets out to hide until it is back.</summary>
    public bool IsHiding { get; private set; }

    public bool CanExit => !isPerformingInteraction;

    public SnapHappySeaController.AnimalChoice Type => SnapHappySeaController.AnimalChoice.BossyFish;

    static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    public void Exit(SnapHappySeaController.Direction direction)
    {
        isExiting = true;
        restToken.Cancel();
        AnimateSpeed(3);
        Run(SwimToPosition(SnapHappySeaController.OffscreenPosition(Transform, direction, 10), 4));
    }

    public void Destroy() => Object.Destroy();

    public void ForceExit() => doForceExit = true;

    /// <summary>Bubbles for each unit that it swims.</summary>
    public void ParticleChange(float amount)
    {
        foreach (var trail in pSystem) trail.RateOverDistance = amount;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (isExiting || isPerformingInteraction) return;
        ResetTimer();
        swimToken.Cancel();
        restToken.Cancel();
        if (IsHiding) Run(ComeOutOfHiding());
        else if (++dizzyCount >= 3)
        {
            dizzyCount = 0;
            Run(TapInteractionCoroutine("Dizzy", 2, pSystemDizzy, suprisedClip));
        }
        else
        {
            Restart(ref dizziness, DizzyTimerCoroutine());
            Run(Chance.Happens(.83f) ? TapAwayCoroutine() : TapInteractionCoroutine("Suprised", 1, pSystemFart, fishFart));
        }
    }

    protected override void OnStarted()
    {
        Transform.Rotation = SnapHappySeaController.FacingCentre(Transform);
        SwimToWaitingPosition(.4f);
    }

    void ResetTimer()
    {
        if (!doForceExit) Sea.ResetTimer();
    }

    void AnimateSpeed(float speed) => animator.SetFloat("swimSpeed", speed);

    void TryScareDiverAway()
    {
        if (Transform.DistanceTo(Sea.snapHappyDiver.Transform) < ScareDistance) Sea.snapHappyDiver.SwimAway();
    }

    void SwimToWaitingPosition(float speedMultiplier)
    {
        var target = Sea.babyWhalePositions.PickByDistance(Transform.Position, nearest: true);
        Run(SwimToPosition(target, Vector3.Distance(Transform.Position, target) * speedMultiplier));
    }

    Wait Leg(Vector3 target, float seconds, float smoothTime, RunToken.RunOf run)
    {
        var start = Transform.Position;
        var heading = Transform.Heading(target - Transform.Position);
        return Over(seconds, progress =>
        {
            Transform.Position = Vector3.Lerp(start, target, progress);
            Transform.Steer(heading, ref rotVelocity, smoothTime);
        }, asLongAs: () => run.IsNewest);
    }

    Wait Turn(Quaternion to, float seconds, RunToken.RunOf run)
    {
        var from = Transform.Rotation;
        return Over(seconds, progress => Transform.Rotation = Blend.Lerp(from, to, progress), asLongAs: () => run.IsNewest);
    }

    IEnumerator<Wait> SwimToPosition(Vector3 target, float duration)
    {
        var run = swimToken.Next();
        yield return Leg(target, duration, .45f, run);
        if (!run.IsNewest) yield break;
        ResetTimer();
        if (isExiting)
        {
            Destroy();
            yield break;
        }
        if (Sea.snapHappyDiver.ActiveAnimal == Transform) Sea.snapHappyDiver.ActiveAnimal = null;
        IsHiding = false;
        TryScareDiverAway();
        Run(ObjectHidingCoroutine());
        Run(LevelOutCoroutine());
    }

    IEnumerator<Wait> LevelOutCoroutine()
    {
        var run = swimToken.Next();
        AnimateSpeed(3);
        yield return Turn(Swimming.SideViewRotation(Transform.Side()), 1.2f, run);
        if (run.IsNewest) AnimateSpeed(1);
    }

    IEnumerator<Wait> ObjectHidingCoroutine()
    {
        var rest = restToken.Next();
        yield return Wait.Seconds(RestSeconds);
        if (rest.IsNewest) Run(HideBehindObjects());
    }

    IEnumerator<Wait> HideBehindObjects()
    {
        var run = swimToken.Next();
        isPerformingInteraction = true;
        IsHiding = true;
        ResetTimer();
        AnimateSpeed(3);
        hidingPoint = Chance.Pick(Sea.bossyFishHidingPoints);
        for (int i = 0; i < hidingPoint.Children.Count; i++) yield return Leg(hidingPoint.Children[i].Position, i == 0 ? 1 : .4f, .3f, run);
        isPerformingInteraction = false;
        yield return Turn(Swimming.SideViewRotation(Transform.Position.X < Camera.For(this).Transform.Position.X ? 1 : -1), .4f, run);
        AnimateSpeed(1);
        ResetTimer();
    }

    IEnumerator<Wait> ComeOutOfHiding()
    {
        var run = swimToken.Next();
        Sea.ZoomFocus(Transform.Position, distance: 24, duration: .8f, smoothTime: .3f);
        // Its surprise is for the child.
        yield return Turn(Angle.LookRotation(new(.6f * Transform.Side(), 0, -1)), .2f, run);
        Sea.Play(suprisedClip);
        animator.SetTrigger("Suprised");
        yield return Wait.Seconds(.6f);
        // From the first hiding place the way out is free.
        if (hidingPoint != Sea.bossyFishHidingPoints[0]) yield return Leg(hidingPoint.Children[0].Position, .4f, .3f, run);
        if (run.IsNewest) SwimToWaitingPosition(.2f);
    }

    IEnumerator<Wait> DizzyTimerCoroutine()
    {
        yield return Wait.Seconds(1);
        dizzyCount = 0;
    }

    IEnumerator<Wait> TapInteractionCoroutine(string animation, float playTime, ParticleSystem particles, SoundClip clip)
    {
        isPerformingInteraction = true;
        particles.Play();
        Sea.Play(clip);
        animator.SetTrigger(animation);
        yield return Wait.Seconds(playTime);
        ResetTimer();
        isPerformingInteraction = false;
        Run(ObjectHidingCoroutine());
    }

    // At the edges of its water it turns round, and darts a little longer.
    IEnumerator<Wait> TapAwayCoroutine()
    {
        const float Margin = 2;
        const float Rewound = .3f;
        const float Longest = 3;
        var run = swimToken.Next();
        var from = Transform.Position;
        float left = Animal.ScreenLeftPosition(from).X;
        float right = Animal.ScreenRightPosition(from).X;
        float speed = 10;
        var target = new Vector3(from.X + (from.X <= left + Margin ? -6 : from.X >= right - Margin ? 6 : Chance.Range(-6, 6f)),
            from.Y + (from.Y >= -2 ? 1 : from.Y <= -6 ? -1 : Chance.Range(-1, 1f)), DartDepth);
        Sea.Play(tapClip);
        pSystemFart.Play();
        AnimateSpeed(2);
        for (float time = 0, total = 0; time < .7f && total < Longest; time += Time.Delta, total += Time.Delta)
        {
            Transform.Steer(target - Transform.Position, ref rotVelocity, .45f);
            var next = Transform.Position + Transform.Forward * (speed * Time.Delta);
            bool isAtSide = next.X < left + Margin || next.X > right - Margin;
            bool isHighOrLow = next.Y is > -2.5f or < -5.5f;
            if (isAtSide) target.X = next.X < left + Margin ? right : left;
            if (isHighOrLow) target.Y = next.Y > -2.5f ? -6.5f : -1.5f;
            if (isAtSide || isHighOrLow) time = Rewound;
            Transform.Position = new(next.X, Math.Clamp(next.Y, -6.5f, -1.5f), DartDepth);
            speed = speed.MoveToward(1, .5f * Time.Delta);
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        Run(LevelOutCoroutine());
        Run(ObjectHidingCoroutine());
    }
}
