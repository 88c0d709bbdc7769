namespace Mobbi.AmusementPark;

/// <summary>
/// A stand with a balloon of one colour. Tapped, the balloon flies to whoever sits in front; once it has floated off, there is a new one.
/// </summary>
sealed class TeacupBalloonSpawner : Component
{
    const float InflateTime = .5f;
    const float FlightTime = .4f;

    public AttachPoint balloonPoint = null!;
    public BaseProp balloonPrefab = null!;
    public KeyCurve flyCurve = Utils.JumpCurve;
    public SoundSource oneShotAudio = null!;
    public SoundClip inflateAudio = null!;

    readonly List<PropHoldPoint> attachPoints = [];
    Tint color = Tint.White;

    public bool HasBalloon => balloonPoint.Attached is not null;

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    public void SetColor(Tint colour) => color = colour;

    /// <summary>The hands of those who ride now.</summary>
    public void AddHoldPoints(IEnumerable<PropHoldPoint> points)
    {
        attachPoints.AddRange(points);
        (balloonPoint.Attached as BaseProp)?.AddAttachPoints(attachPoints);
    }

    public void ClearHoldPoints() => attachPoints.Clear();

    public BaseProp GetNewBalloon()
    {
        var balloon = balloonPrefab.Object.Copy(balloonPoint.Transform, Vector3.Zero, isActive: true).Require<BaseProp>();
        balloon.AddAttachPoints(attachPoints);
        return balloon;
    }

    public void SpawnBalloon()
    {
        if (balloonPoint.Attached is BaseProp old)
        {
            old.OnTap -= HandleBalloonTap;
            balloonPoint.OnItemDetached -= HandleBalloonDetached;
            old.Detach();
            balloonPoint.OnItemDetached += HandleBalloonDetached;
            old.Object.Destroy();
        }
        var prop = GetNewBalloon();
        prop.AttachToPoint(balloonPoint);
        prop.OnTap += HandleBalloonTap;
        var balloon = prop.Require<Balloon>();
        balloon.SetColor(color);
        balloon.Inflate(InflateTime);
        if (Game.IsActiveScene) oneShotAudio.PlayOneShot(inflateAudio);
    }

    /// <summary>It floats off by itself.</summary>
    public void ReleaseBalloon() => (balloonPoint.Attached as BaseProp)?.Detach();

    protected override void OnStarted() => balloonPoint.OnItemDetached += HandleBalloonDetached;

    protected override void OnDestroyed() => balloonPoint.OnItemDetached -= HandleBalloonDetached;

    void HandleBalloonDetached(IAttachable item, AttachPoint point)
    {
        Game.ResetTimeout();
        var prop = (BaseProp)item;
        prop.AddAttachPoints(attachPoints);
        prop.OnTap -= HandleBalloonTap;
        int round = Game.CurrentRound;
        // One that is left over from an earlier round calls for no other.
        prop.Require<Balloon>().OnFloatedAway += _ =>
        {
            if (Game is { IsCelebrating: false } game && game.CurrentRound == round && !HasBalloon) SpawnBalloon();
        };
    }

    void HandleBalloonTap(ITouchable touched)
    {
        Game.ResetTimeout();
        var balloon = (BaseProp)touched;
        if (Game.ride.ActiveTottle is not { } rider) return;
        var hand = rider.balloonHoldPoints.FirstOrDefault(hand => attachPoints.Contains(hand) && hand.IsAvailable
            && hand.CanHoldProp(balloon));
        if (hand is not null) Run(Fly(balloon, hand));
    }

    IEnumerator<Wait> Fly(BaseProp balloon, PropHoldPoint hand)
    {
        Game.PlayAudio(SpinningTeacupsSceneController.AudioId.Jump);
        hand.ReserveFor(balloon);
        try
        {
            balloon.Detach();
            balloon.IsTouchable = false;
            var start = balloon.Transform.Position;
            yield return Over(FlightTime, progress => balloon.Transform.Position =
                Vector3.Lerp(start, hand.Transform.Position, progress) + new Vector3(0, flyCurve.Evaluate(progress), 0),
                asLongAs: () => balloon.IsAlive());
            if (balloon.IsAlive()) balloon.AttachToPoint(hand);
        }
        finally { if (!balloon.IsAlive() || balloon.AttachPoint != hand) hand.CancelReservationFor(balloon); }
    }
}
