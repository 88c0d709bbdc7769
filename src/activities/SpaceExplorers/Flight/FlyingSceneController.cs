namespace Mobbi.SpaceExplorers;

/// <summary>
/// Flight scene controller. The shuttle flies in and does a different trick for each tap. After one to three tricks, it flies on, and the
/// view moves to the next sub-scene.
/// </summary>
public sealed class FlyingSceneController : AbstractSceneController<FlyingSceneController>
{
    /// <summary>Off-screen distance from the screen edge at which the shuttle starts and ends its flight, in units.</summary>
    const float OffScreenPosAdjustment = 7;

    /// <summary>Distance from the shuttle's centre to the tip of its engine flame, in units.</summary>
    const float FlameReach = 6;

    const int MaxTricks = 3;
    const float FartChance = .15f;

    public SpaceShuttle shuttle = null!;
    public ParticleSystem starParticles = null!;
    public RainbowTrail rainbowBoost = null!;

    /// <summary>Parent transform of the shuttle, which is moved and rotated for tricks.</summary>
    public Transform trickShuttleParent = null!;

    readonly TrickType[] trickTypes = Enum.GetValues<TrickType>();
    readonly Queue<TrickType> queuedTricks = [];
    Vector3 centerScreen;
    int requiredTaps;
    int numTaps;
    bool hasFarted;

    Transform ShuttleTransform => shuttle.Transform;

    protected override void OnCreated()
    {
        base.OnCreated();
        centerScreen = ShuttleTransform.Position;
        shuttle.OnTap += HandleShuttleTap;
    }

    // Hides the shuttle, which is off the screen. It stays visible while the view moves away, and reappears when play begins.
    protected override void Prepare()
    {
        shuttle.IsInteractive = false;
        starParticles.Stop(clear: true);
        rainbowBoost.Clear();
        shuttle.SetRocking(false);
        shuttle.Init();
        shuttle.Object.IsActive = false;
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        starParticles.Play();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        trickShuttleParent.SetPose(centerScreen, Quaternion.Identity);
        ShuttleTransform.SetPose(Camera.GetCameraOf(this).GetLeftEdge(centerScreen, OffScreenPosAdjustment), Quaternion.Identity);
        shuttle.Object.IsActive = true;
        shuttle.ShowPilot();
        shuttle.SetRocking(true);
        shuttle.ShowFire();
        RaiseSound("Shuttle_Engine_Loop_Play");
        RunCoroutine(Enter());
    }

    IEnumerator<Wait> Enter()
    {
        const float PromptDelay = .5f;
        yield return Wait.For(ShuttleTransform.MoveTo(centerScreen, seconds: 2));
        shuttle.ShowPilotGreeting();
        ChooseTricks();
        shuttle.HideFire();
        yield return Wait.Seconds(PromptDelay);
        ResetTimeout();
        RaiseSound("Mobbi_Prompt");
        yield return Wait.For(trickShuttleParent.PunchPosition(new(0, .5f, 0), seconds: .75f, vibrato: 10, elasticity: 1));
        ResetTimeout();
        shuttle.IsInteractive = true;
    }

    void ChooseTricks()
    {
        GameRandom.Shuffle(trickTypes);
        queuedTricks.Clear();
        foreach (var trick in trickTypes) queuedTricks.Enqueue(trick);
        requiredTaps = GameRandom.Range(1, MaxTricks + 1);
        numTaps = 0;
        hasFarted = false;
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        RaiseSound("Shuttle_Engine_Loop_Stop");
        StopCoroutines();
        Tweening.Kill(ShuttleTransform);
        Tweening.Kill(trickShuttleParent);
        shuttle.IsInteractive = false;
    }

    /// <summary>Makes the shuttle fly on when the player has been idle for a while.</summary>
    public override void HandleTimeOut()
    {
        if (!shuttle.IsInteractive) return;
        shuttle.IsInteractive = false;
        RunCoroutine(Exit());
    }

    IEnumerator<Wait> Exit()
    {
        var camera = Camera.GetCameraOf(this);
        shuttle.ShowFire();
        var departure = ShuttleTransform.MoveTo(camera.GetRightEdge(centerScreen, OffScreenPosAdjustment), seconds: 2)
            .WithEase(Ease.InQuad);
        // The next sub-scene follows when the shuttle and its flame have left the screen. That is usually before the shuttle reaches its
        // end position. If the camera has zoomed out since the departure, the shuttle may reach the end position first.
        while (departure.IsAlive && ShuttleTransform.Position.X < camera.GetRightEdge(centerScreen, FlameReach).X)
            yield return Wait.NextFrame;
        SubSceneSession.FindFor(this).GoToNeighbour(direction: 1);
    }

    void HandleShuttleTap()
    {
        ResetTimeout();
        if (!hasFarted && GameRandom.NextValue <= FartChance)
        {
            Fart();
            return;
        }
        shuttle.IsInteractive = false;
        RunCoroutine(PerformTrick(queuedTricks.Dequeue()));
    }

    void Fart()
    {
        hasFarted = true;
        RaiseSound("Mobbi_Farts");
        shuttle.SetPilotExpression(HumanExpression.EmbarrassedRed, duration: 1);
        shuttle.ShowSmokePuff();
    }

    IEnumerator<Wait> PerformTrick(TrickType type)
    {
        const float ExitDelay = .5f;
        yield return Wait.For(CreateTrick(type));
        hasFarted = false;
        ResetTimeout();
        numTaps++;
        if (numTaps < requiredTaps)
        {
            shuttle.IsInteractive = true;
            yield break;
        }
        yield return Wait.Seconds(ExitDelay);
        yield return Wait.For(Exit());
    }

    IEnumerator<Wait> CreateTrick(TrickType type) => type switch
    {
        TrickType.BarrelRoll => DoBarrelRoll(),
        TrickType.Bounce => DoBounce(),
        TrickType.MoveFromCamera => DoMoveFromCamera(),
        _ => DoRainbowBoost(),
    };

    IEnumerator<Wait> DoBarrelRoll()
    {
        RaiseSound("Shuttle_Crew_Cheer");
        yield return Wait.For(trickShuttleParent.SpinBy(new(-360, 0, 0), seconds: 1));
    }

    IEnumerator<Wait> DoBounce()
    {
        RaiseSound("Shuttle_Crew_Laugh");
        yield return Wait.For(trickShuttleParent.PunchPosition(new(0, 1.25f, 0), seconds: 2, vibrato: 4, elasticity: 1));
    }

    IEnumerator<Wait> DoMoveFromCamera()
    {
        RaiseSound("Shuttle_Crew_Ooos");
        shuttle.ShowFire();
        yield return Wait.For(trickShuttleParent.MoveTo(seconds: 1, z: 30).WithEase(Ease.InQuad));
        yield return Wait.For(trickShuttleParent.MoveTo(seconds: 1.5f, z: centerScreen.Z).WithEase(Ease.OutQuad));
        shuttle.HideFire();
    }

    IEnumerator<Wait> DoRainbowBoost()
    {
        RaiseSound("Shuttle_Engine_Rainbow_Burst");
        RaiseSound("Shuttle_Crew_Ooos");
        CameraEffects.Instance?.ZoomFocus(centerScreen + Vector3.UnitY, distance: 30, duration: 1);
        rainbowBoost.Play(growSeconds: .3f, holdSeconds: .2f, shrinkSeconds: .25f, extent: 1);
        yield return Wait.For(ShuttleTransform.MoveTo(centerScreen + new Vector3(2, 0, 0), seconds: .5f));
        yield return Wait.For(ShuttleTransform.MoveTo(centerScreen, seconds: .25f).WithEase(Ease.InQuad));
    }

    void RaiseSound(string sound) => Sound.RaiseEvent(sound, ShuttleTransform);
}
