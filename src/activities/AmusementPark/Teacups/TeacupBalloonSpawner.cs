namespace Mobbi.AmusementPark;

/// <summary>
/// Stand with a balloon of a certain colour. When tapped, the balloon flies to the rider in the front teacup. A balloon that floats away is
/// replaced.
/// </summary>
sealed class TeacupBalloonSpawner : Component
{
    const float InflateTime = .5f;

    public AttachPoint balloonPoint = null!;
    public BaseProp balloonPrefab = null!;

    /// <summary>Height of a flying balloon above the straight line to the rider, in units, over normalised time (0 to 1).</summary>
    public KeyframeCurve flyCurve = Utils.JumpCurve;

    public SoundSource oneShotAudio = null!;
    public SoundClip inflateAudio = null!;

    readonly List<PropHoldPoint> attachPoints = [];
    RgbaColour balloonColour = RgbaColour.White;

    public bool HasBalloon => balloonPoint.Attached is not null;

    BaseProp? HeldBalloon => balloonPoint.Attached as BaseProp;

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    protected override void OnStarted() => balloonPoint.OnItemDetached += HandleBalloonDetached;

    protected override void OnDestroyed() => balloonPoint.OnItemDetached -= HandleBalloonDetached;

    public void SetColor(RgbaColour colour) => balloonColour = colour;

    /// <summary>Allows the given riders' hands to receive the stand's balloon.</summary>
    public void AddHoldPoints(IEnumerable<PropHoldPoint> points)
    {
        attachPoints.AddRange(points);
        HeldBalloon?.AddAttachPoints(attachPoints);
    }

    public void ClearHoldPoints() => attachPoints.Clear();

    /// <summary>Creates a balloon at the stand without attaching it.</summary>
    public BaseProp GetNewBalloon()
    {
        var balloon = balloonPrefab.Object.Copy(balloonPoint.Transform, Vector3.Zero, isActive: true).Require<BaseProp>();
        balloon.AddAttachPoints(attachPoints);
        return balloon;
    }

    /// <summary>Spawns a new balloon on the stand, and removes the old one if there is one.</summary>
    public void SpawnBalloon()
    {
        if (HeldBalloon is { } old) RemoveBalloon(old);
        var prop = GetNewBalloon();
        prop.AttachToPoint(balloonPoint);
        prop.OnTap += HandleBalloonTap;
        var balloon = prop.Require<Balloon>();
        balloon.SetColor(balloonColour);
        balloon.Inflate(InflateTime);
        if (Game.IsActiveScene) oneShotAudio.PlayOneShot(inflateAudio);
    }

    // Removes the balloon from the stand without the usual reaction, which would replace it.
    void RemoveBalloon(BaseProp balloon)
    {
        balloon.OnTap -= HandleBalloonTap;
        balloonPoint.OnItemDetached -= HandleBalloonDetached;
        balloon.Detach();
        balloonPoint.OnItemDetached += HandleBalloonDetached;
        balloon.Object.Destroy();
    }

    /// <summary>Makes the balloon on the stand float away.</summary>
    public void ReleaseBalloon() => HeldBalloon?.Detach();

    void HandleBalloonDetached(IAttachable item, AttachPoint point)
    {
        Game.ResetTimeout();
        var prop = (BaseProp)item;
        prop.AddAttachPoints(attachPoints);
        prop.OnTap -= HandleBalloonTap;
        int round = Game.CurrentRound;
        prop.Require<Balloon>().OnFloatedAway += _ => ReplaceBalloon(round);
    }

    // Replaces the stand's balloon, unless it is left over from an earlier round.
    void ReplaceBalloon(int round)
    {
        if (Game is not { IsCelebrating: false } game) return;
        if (game.CurrentRound == round && !HasBalloon) SpawnBalloon();
    }

    void HandleBalloonTap(ITouchable touched)
    {
        Game.ResetTimeout();
        var balloon = (BaseProp)touched;
        var rider = Game.ride.ActiveTottle;
        var hand = rider?.balloonHoldPoints.Find(CanReceiveBalloon);
        if (hand is not null) RunCoroutine(new BalloonFlight(balloon, hand, flyCurve).Fly());

        bool CanReceiveBalloon(PropHoldPoint hand) => attachPoints.Contains(hand) && hand.IsAvailable && hand.CanHoldProp(balloon);
    }
}
