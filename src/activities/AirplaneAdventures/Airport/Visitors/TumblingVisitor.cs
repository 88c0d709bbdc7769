namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Base class for airport visitors who stumble or fall when something hits them. In a fall, they also toss their suitcase into the air.
/// </summary>
public abstract class TumblingVisitor : ComplexCharacter, ICollisionEnter
{
    protected const string LoseBalanceTrigger = "LooseBallance";

    /// <summary>Minimum impact speed that makes a visitor stagger, as a multiple of the visitor's maximum walking speed.</summary>
    protected const float StaggerFactor = .25f;

    const float KnockOverFactor = 1.5f;

    /// <summary>Recovery time after a fall, during which the visitor cannot walk, in seconds.</summary>
    const float RecoverySeconds = 2;

    public AtTheAirportController airport = null!;

    public string knockDownAudioID = "KnockDown_Generic";
    public string loosingBalanceAudioID = "LooseBalance_Generic";

    /// <summary>Whether the visitor is still recovering from a fall and cannot walk yet.</summary>
    bool overrideWalkSpeed;

    Coroutine? tumble;
    double lastBounceOffTime = double.NegativeInfinity;

    /// <summary>Whether the visitor is on-screen and not close to the left or right edge.</summary>
    public bool IsInSceneView() => IsVisible && airport.MainCam.ToViewport(Transform.Position).X is > .1f and < .9f;

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        const float StandingSpeed = .1f;
        if (currentWalkSpeed >= StandingSpeed || Seat is not null || !CanWalk()) return;
        if (contact.Body is not { IsDynamic: true } body || body.Object.Get<Suitcase>() is null) return;
        if (contact.Speed > KnockOverFactor * walkMaxSpeed) BounceAwayFrom(body.Transform);
        else if (contact.Speed > StaggerFactor * walkMaxSpeed) PlayStumble(LoseBalanceTrigger);
    }

    /// <summary>Makes the visitor tumble away from another object. Has no effect within one second of the previous tumble.</summary>
    public void BounceAwayFrom(Transform otherTransform)
    {
        if (Time.Now - lastBounceOffTime < 1) return;
        Restart(ref tumble, BounceAwayFromCoroutine(otherTransform));
        lastBounceOffTime = Time.Now;
    }

    IEnumerator<Wait> BounceAwayFromCoroutine(Transform otherTransform)
    {
        var token = taskGeneration.StartNew();
        FallOver(otherTransform.Position);
        overrideWalkSpeed = true;
        yield return Wait.For(WaitWhileCurrent(token, RecoverySeconds));
        overrideWalkSpeed = false;
        yield return Wait.For(WaitUntilIdle(token));
        if (token.IsCurrent && otherTransform.IsAlive()) ReactTo(otherTransform);
    }

    // Makes the visitor turn towards an obstacle and fall over backwards.
    void FallOver(Vector3 obstacle)
    {
        const float MaxTurn = 45;
        Transform.Rotation = Transform.GetRotationTowards(obstacle) * Angle.Euler(0, GameRandom.Range(-MaxTurn, MaxTurn), 0);
        ResetNeckRotations();
        CurrentWalkSpeed = 0;
        ThrowSuitcaseUp();
        Bump(1);
        airport.PlayVO(knockDownAudioID);
    }

    // Makes the visitor react to the cause of a fall: threaten another visitor, or walk back to the gate.
    void ReactTo(Transform otherTransform)
    {
        if (IsInSceneView() && otherTransform.Object.Get<TumblingVisitor>() is not null)
            TurnTo(otherTransform, () => animator.SetTrigger("Threaten"));
        else GoToStation(airport.gateArriveStation);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (overrideWalkSpeed) CurrentWalkSpeed = 0;
    }

    /// <summary>Coroutine that waits for a number of seconds, or until the visitor gets a new task.</summary>
    static IEnumerator<Wait> WaitWhileCurrent(GenerationCounter.Generation token, float seconds)
    {
        for (float elapsed = 0; elapsed < seconds && token.IsCurrent; elapsed += Time.Delta) yield return Wait.NextFrame;
    }

    /// <summary>Coroutine that waits until the visitor is idle or gets a new task.</summary>
    protected IEnumerator<Wait> WaitUntilIdle(GenerationCounter.Generation token)
    {
        while (token.IsCurrent && !IsIdle()) yield return Wait.NextFrame;
    }

    protected void PlayStumble(string trigger)
    {
        SetTriggerBriefly(trigger, resetAfter: .3f);
        airport.PlayVO(loosingBalanceAudioID);
    }

    protected void PlayFall()
    {
        SetTriggerBriefly("Land", resetAfter: .3f);
        Land();
    }

    public override void Land()
    {
        ThrowSuitcaseUp();
        base.Land();
    }

    public void ThrowSuitcaseUp()
    {
        const float UpwardSpeed = 8;
        const float SpinSpeed = 400;
        if (FindHeldItem<Suitcase>() is not { } suitcase) return;
        ReleaseItem();
        lastBounceOffTime = Time.Now;
        suitcase.Transform.Position += Vector3.UnitY;
        // The visitor's vertical velocity is ignored, because it would throw the suitcase to the floor.
        suitcase.Throw(.5f * bodyVelocity with { Y = 0 } + new Vector3(0, UpwardSpeed, 0));
        suitcase.Rigidbody.AngularVelocity = new(0, 0, -SpinSpeed);
    }
}
