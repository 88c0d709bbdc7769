using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>
/// Frisbee in the vet's yard. A tap moves it to the nearest pet owner. When that owner is tapped, they throw it off-screen and their pet
/// fetches it.
/// </summary>
sealed class COIN_FrisbeeBaseProp : BaseProp
{
    /// <summary>Spin of the flying frisbee, in degrees per frame.</summary>
    const float SpinEachFrame = 20;

    /// <summary>Minimum time between hints that no pet owner is free, in seconds.</summary>
    const double HintInterval = 2;

    /// <summary>Coroutine of the frisbee's current flight, or null.</summary>
    Coroutine? flight;

    /// <summary>Earliest game time for the next hint that no pet owner is free, in seconds.</summary>
    double nextHintTime;

    /// <summary>Whether the frisbee is being thrown or fetched. While true, the vet does not call the next pet owner.</summary>
    public bool IsFrisbeeThrown { get; set; }

    public bool IsInAir { get; private set; }

    static COIN_SceneController Yard => COIN_SceneController.Yard;

    protected override void HandleTap()
    {
        if (AttachPoint is COIN_FrisbeeHoldPoint hand)
        {
            hand.tottle.HandleTapOnFrisbee();
            return;
        }
        var carer = Yard.GetCarersWithFreeHands().MinBy(carer => Vector3.DistanceSquared(carer.Transform.Position, Transform.Position));
        if (carer is not null)
        {
            PlaySoundOnTransform(SFX.rem_mobbi_item_transition, Transform);
            this.TryHopToAttachPoint(carer.frisbeeHoldPoint, height: 1, duration: .5f, canBeCaught: false);
        }
        else if (Time.Now >= nextHintTime) WobbleAsHint();
    }

    void WobbleAsHint()
    {
        nextHintTime = Time.Now + HintInterval;
        Transform.PunchRotation(new(0, 0, 12), seconds: 1, vibrato: 10);
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
    }

    /// <summary>Throws the frisbee off-screen and makes the thrower's pet fetch it.</summary>
    public void Fly(COIN_Tottle thrower) => Restart(ref flight, FlyAndComeBack(thrower));

    IEnumerator<Wait> FlyAndComeBack(COIN_Tottle thrower)
    {
        const float FetchDelay = .5f;
        try
        {
            IsTouchable = false;
            Detach();
            PlaySoundOnTransform(SFX.avet_frisbee_throw, Transform);
            yield return Wait.For(FlyOffScreen());
            yield return Wait.Seconds(FetchDelay);
            if (Yard.GetPetOf(thrower)?.FetchFrisbee(this, thrower) is not { } task) yield break;
            yield return Wait.Until(() => !task.IsRunning);
            if (IsAttached) yield return Wait.For(FallToFloor());
        }
        finally { EndFlight(); }
    }

    void EndFlight()
    {
        IsInAir = false;
        IsFrisbeeThrown = false;
        IsTouchable = true;
        bool isLost = !IsAttached && !Camera.GetCameraOf(this).IsInView(Transform.Position, margin: 1);
        if (isLost) ReturnToOriginalPosition();
    }

    IEnumerator<Wait> FlyOffScreen()
    {
        const float Speed = 10;
        var start = Transform.Position;
        var end = Camera.GetCameraOf(this).GetRightEdge(Yard.FrisbeeLandingPoint.Position, distance: 3);
        float seconds = Vector3.Distance(start, end) / Speed;
        float arcHeight = seconds + 1;
        float angle = 0;
        IsInAir = true;
        yield return Over(seconds, progress =>
        {
            angle += SpinEachFrame;
            Transform.Position = Curves.GetThrowPosition(start, end, arcHeight, progress);
            Transform.EulerAngles = new(0, angle, 0);
        });
        IsInAir = false;
    }

    /// <summary>Drops the frisbee from the pet's mouth to the floor in front of the thrower, within the player's reach.</summary>
    IEnumerator<Wait> FallToFloor()
    {
        const float FallSeconds = .5f;
        const float DistanceInFront = .8f;
        Detach();
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        Vector3 floorPosition = new(startPosition.X, 0, draggingPlane.Z - DistanceInFront);
        yield return Over(FallSeconds, progress => Transform.SetPose(
            Blend.Lerp(startPosition, floorPosition, progress),
            Quaternion.Slerp(startRotation, Quaternion.Identity, progress)));
        dragPosition = floorPosition;
    }

    /// <summary>Ends a completed or interrupted throw. Allows the next throw unless the frisbee is still flying.</summary>
    public void EndThrow()
    {
        if (flight is not { IsRunning: true }) IsFrisbeeThrown = false;
    }
}
