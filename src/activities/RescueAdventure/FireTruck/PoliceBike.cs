namespace Mobbi.RescueAdventure;

/// <summary>
/// A policeman who shares the road. A fast engine catches up with him and has company for a while, a slow one is overtaken. Much water
/// makes him drop back.
/// </summary>
public sealed class PoliceBike : Component, IPointerClick
{
    public enum PoliceBikeState { Waiting, Entering, Driving, Leaving }

    /// <summary>Units a second, and how many times that he overtakes.⧉2</summary>
    const float TopSpeed = 3;
    const float DriveOff = 2;

    /// <summary>Seconds that he keeps company, and that he stays away: at first, and from then on.⧉3</summary>
    const float DepartTime = 3;
    const float FirstWaitTime = 3;
    const float DefaultWaitTime = 2;

    /// <summary>Seconds of water that he stands.</summary>
    const float HitTollerance = 1;

    /// <summary>How far a trip is too far for him, and the speed of the engine that is slow to him.⧉2</summary>
    const float MaxProgress = .85f;
    const float Slow = 1.5f;

    /// <summary>Units a second in which he weaves to and fro, and how far.⧉2</summary>
    const float WeaveSpeed = .5f;
    const float MaxWeaveOffset = .4f;

    public FireTruckSceneController game = null!;

    /// <summary>The bike with its rider, hidden while it waits out of sight.</summary>
    public SceneObject bikeChild = null!;

    public Animator animator = null!;

    public Human policeman = null!;

    /// <summary>Where he rides beside the engine.</summary>
    public Transform arrivePosition = null!;

    /// <summary>Where the water hits him.</summary>
    public ParticleSystem splash = null!;

    public SoundSource aSourceOneShotMan = null!;
    public SoundSource aSourceLoopBike = null!;
    public SoundSource aSourceOneShotBike = null!;

    public SoundClip revClip = null!;
    public SoundClip greetingClip = null!;
    public SoundClip epicClip = null!;

    public SoundClip[] policemanHitByWaterSounds = [];

    Coroutine? moving;
    Coroutine? hitReaction;
    float activeTime;
    float timeToWait = FirstWaitTime;
    float timeWaiting;
    float hittingAmount;
    float timeToSwitchDirection = 2;
    float switchDirectionTime;
    float weave = 1;
    bool isHit;
    float left;
    float right;

    public PoliceBikeState State { get; private set; }

    /// <summary>He rides beside the engine, and nobody has really soaked him.</summary>
    public bool IsDryBesideTruck => State == PoliceBikeState.Driving && hittingAmount < HitTollerance / 2;

    float Progress => game.fireTruck.Progress;

    float TruckSpeed => game.fireTruck.CurrentSpeed;

    bool IsLeftOfTruck => Transform.Position.X < arrivePosition.Position.X;

    public void OnPointerClick(PointerEvent pointer) => DoTrick();

    /// <summary>The edges of the picture are known.</summary>
    public void HandleTransitionInComplete()
    {
        left = Animal.ScreenLeftPosition(arrivePosition).X - 4;
        right = Animal.ScreenRightPosition(arrivePosition).X + 4;
        if (State == PoliceBikeState.Waiting) Transform.Position = Transform.Position with { X = left };
    }

    /// <summary>He is gone, wherever he was.</summary>
    public void Leave()
    {
        moving?.Stop();
        MakeExit();
    }

    /// <summary>Overtakes, greets, and is gone.</summary>
    public void DriveBy()
    {
        SetOut(PoliceBikeState.Leaving);
        Wink();
        aSourceOneShotMan.PlayOneShot(greetingClip);
        policeman.Trigger("Wave", .25f);
        GoTo(() => right, DriveOff, MakeExit);
    }

    /// <summary>Water from the engine has hit him.</summary>
    public void HitByWater()
    {
        isHit = true;
        if (!splash.IsEmitting) splash.Play();
        if (hitReaction is { IsRunning: true }) return;
        Wink();
        aSourceOneShotMan.PlayOneShot(Chance.Pick(policemanHitByWaterSounds));
        After(ref hitReaction, 1.5f, static () => { });
    }

    protected override void OnStarted() => bikeChild.IsActive = false;

    protected override void OnUpdate()
    {
        if (game.fireTruck.IsFinishing)
        {
            aSourceLoopBike.Stop();
            return;
        }
        animator.SetFloat("currentSpeed", State == PoliceBikeState.Waiting ? 0 : TopSpeed);
        switch (State)
        {
            case PoliceBikeState.Waiting: WaitForTruck(); break;
            case PoliceBikeState.Entering when Progress > MaxProgress: MoveBack(); break;
            case PoliceBikeState.Entering when TruckSpeed < Slow: DriveBy(); break;
            case PoliceBikeState.Driving: RideAlong(); break;
        }
    }

    void WaitForTruck()
    {
        if (!game.fireTruck.OnBoardingOver) return;
        if (timeWaiting >= timeToWait && Progress < MaxProgress)
            if (TruckSpeed > Slow) MakeAppearance();
            else if (IsLeftOfTruck) DriveBy();
        timeWaiting += Time.Delta;
    }

    void RideAlong()
    {
        if (Progress > MaxProgress) MoveBack();
        else if (activeTime < DepartTime ? TruckSpeed < Slow : hittingAmount < HitTollerance / 2) DriveBy();
        activeTime += Time.Delta;
        Weave();
        if (!isHit || !game.durrin.IsSquirtingWater) return;
        hittingAmount += Time.Delta;
        if (hittingAmount > HitTollerance) MoveBack();
    }

    void Weave()
    {
        if (switchDirectionTime >= timeToSwitchDirection)
        {
            weave = -weave;
            switchDirectionTime = 0;
            timeToSwitchDirection = Chance.Range(2, 3f);
        }
        switchDirectionTime += Time.Delta;
        float sideOffset = bikeChild.Transform.LocalPosition.Z + weave * WeaveSpeed * Time.Delta;
        bikeChild.Transform.LocalPosition =
            bikeChild.Transform.LocalPosition with { Z = Math.Clamp(sideOffset, -MaxWeaveOffset, MaxWeaveOffset) };
    }

    void MakeAppearance()
    {
        SetOut(PoliceBikeState.Entering);
        GoTo(() => arrivePosition.Position.X, 1, () =>
        {
            State = PoliceBikeState.Driving;
            activeTime = 0;
            DoTrick();
        });
    }

    /// <summary>Drops back, out of sight.</summary>
    void MoveBack()
    {
        SetOut(PoliceBikeState.Leaving);
        GoTo(() => left, 1, MakeExit);
    }

    void MakeExit()
    {
        State = PoliceBikeState.Waiting;
        aSourceLoopBike.Stop();
        bikeChild.IsActive = false;
        timeToWait = DefaultWaitTime;
        timeWaiting = 0;
        hittingAmount = 0;
        isHit = false;
    }

    void SetOut(PoliceBikeState next)
    {
        State = next;
        bikeChild.IsActive = true;
        if (!aSourceLoopBike.IsPlaying) aSourceLoopBike.Play();
    }

    void DoTrick()
    {
        aSourceOneShotBike.PlayOneShot(revClip);
        Wink();
        animator.SetTrigger("Wheelie");
        bool isEpic = Chance.Happens(.2f);
        aSourceOneShotMan.PlayOneShot(isEpic ? epicClip : greetingClip);
        policeman.Trigger(isEpic ? "Epic" : "Wave", .25f);
    }

    void Wink() => policeman.ExpressionChange(HumanExpression.Winking, 1);

    void GoTo(Func<float> x, float times, Action onComplete) => Restart(ref moving, Ride(x, times, onComplete));

    IEnumerator<Wait> Ride(Func<float> x, float times, Action onComplete)
    {
        while (true)
        {
            float way = x() - Transform.Position.X;
            float step = TopSpeed * (way > 0 ? times : 1) * Time.Delta;
            Transform.Position = Transform.Position.Add(x: Math.Clamp(way, -step, step));
            if (MathF.Abs(way) <= step) break;
            yield return Wait.Frame;
        }
        onComplete();
    }
}
