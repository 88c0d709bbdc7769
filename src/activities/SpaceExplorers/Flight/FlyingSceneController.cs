namespace Mobbi.SpaceExplorers;

/// <summary>
/// The shuttle comes, greets, and does a trick for each tap, every time another one. After one to three of them it flies on, and the child
/// with it.
/// </summary>
public sealed class FlyingSceneController : AbstractSceneController<FlyingSceneController>
{
    /// <summary>Units beyond the edge of the picture where it comes from and goes to.</summary>
    const float OffScreenPosAdjustment = 7;

    /// <summary>Of the shuttle.</summary>
    const float HalfLength = 3;

    const float FartChance = .15f;

    public SpaceShuttle shuttle = null!;
    public ParticleSystem starParticles = null!;
    public RainbowTrail rainbowBoost = null!;

    /// <summary>Carries the shuttle, and is moved and turned for its tricks.</summary>
    public Transform trickShuttleParent = null!;

    readonly TrickType[] trickTypes = Enum.GetValues<TrickType>();
    readonly Queue<TrickType> queuedTricks = [];
    Vector3 centerScreen;
    int requiredTaps;
    int numTaps;
    bool hasFarted;

    Transform Craft => shuttle.Transform;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        starParticles.Play();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        trickShuttleParent.SetPose(centerScreen, Quaternion.Identity);
        Craft.SetPose(Camera.For(this).LeftEdge(centerScreen, OffScreenPosAdjustment), Quaternion.Identity);
        shuttle.Object.IsActive = true;
        shuttle.ShowPilot();
        shuttle.SetRocking(true);
        shuttle.ShowFire();
        Fire("Shuttle_Engine_Loop_Play");
        Run(Enter());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Fire("Shuttle_Engine_Loop_Stop");
        StopCoroutines();
        Tweening.Kill(Craft);
        Tweening.Kill(trickShuttleParent);
        shuttle.IsInteractive = false;
    }

    /// <summary>Nobody plays: it flies on.</summary>
    public override void HandleTimeOut()
    {
        if (!shuttle.IsInteractive) return;
        shuttle.IsInteractive = false;
        Run(Exit());
    }

    // The shuttle is seen until the view has gone, and not again before play begins.
    protected override void Prepare()
    {
        shuttle.IsInteractive = false;
        starParticles.Stop(clear: true);
        rainbowBoost.Clear();
        shuttle.SetRocking(false);
        shuttle.Init();
        shuttle.Object.IsActive = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        centerScreen = Craft.Position;
        shuttle.OnTap += HandleShuttleTap;
    }

    IEnumerator<Wait> Enter()
    {
        yield return Wait.For(Craft.MoveTo(centerScreen, 2));
        shuttle.ShowPilotGreeting();
        Chance.Shuffle(trickTypes);
        queuedTricks.Clear();
        foreach (var trick in trickTypes) queuedTricks.Enqueue(trick);
        requiredTaps = Chance.Range(1, 4);
        numTaps = 0;
        hasFarted = false;
        shuttle.HideFire();
        yield return Wait.Seconds(.5f);
        ResetTimeout();
        Fire("Mobbi_Prompt");
        yield return Wait.For(trickShuttleParent.Punch(new(0, .5f, 0), .75f, 10, 1));
        ResetTimeout();
        shuttle.IsInteractive = true;
    }

    void HandleShuttleTap()
    {
        ResetTimeout();
        if (!hasFarted && Chance.Value <= FartChance)
        {
            hasFarted = true;
            Fire("Mobbi_Farts");
            shuttle.SetPilotExpression(HumanExpression.EmbarrassedRed, 1);
            shuttle.ShowSmokePuff();
            return;
        }
        shuttle.IsInteractive = false;
        Run(DoTrick(queuedTricks.Dequeue()));
    }

    IEnumerator<Wait> DoTrick(TrickType type)
    {
        yield return Wait.For(type switch
        {
            TrickType.BarrelRoll => DoBarrelRoll(),
            TrickType.Bounce => DoBounce(),
            TrickType.MoveFromCamera => DoMoveFromCamera(),
            _ => DoRainbowBoost(),
        });
        hasFarted = false;
        ResetTimeout();
        if (++numTaps < requiredTaps) shuttle.IsInteractive = true;
        else
        {
            yield return Wait.Seconds(.5f);
            yield return Wait.For(Exit());
        }
    }

    IEnumerator<Wait> DoBarrelRoll()
    {
        Fire("Shuttle_Crew_Cheer");
        yield return Wait.For(trickShuttleParent.SpinBy(new(-360, 0, 0), 1));
    }

    IEnumerator<Wait> DoBounce()
    {
        Fire("Shuttle_Crew_Laugh");
        yield return Wait.For(trickShuttleParent.Punch(new(0, 1.25f, 0), 2, 4, 1));
    }

    IEnumerator<Wait> DoMoveFromCamera()
    {
        Fire("Shuttle_Crew_Ooos");
        shuttle.ShowFire();
        yield return Wait.For(trickShuttleParent.MoveTo(1, z: 30).Eased(Ease.InQuad));
        yield return Wait.For(trickShuttleParent.MoveTo(1.5f, z: centerScreen.Z).Eased(Ease.OutQuad));
        shuttle.HideFire();
    }

    IEnumerator<Wait> DoRainbowBoost()
    {
        Fire("Shuttle_Engine_Rainbow_Burst");
        Fire("Shuttle_Crew_Ooos");
        CameraEffects.Instance?.ZoomFocus(centerScreen + Vector3.UnitY, 30, 1);
        rainbowBoost.Play(.3f, .2f, .25f, extent: 1);
        yield return Wait.For(Craft.MoveTo(centerScreen + new Vector3(2, 0, 0), .5f));
        yield return Wait.For(Craft.MoveTo(centerScreen, .25f).Eased(Ease.InQuad));
    }

    IEnumerator<Wait> Exit()
    {
        shuttle.ShowFire();
        Craft.MoveTo(Camera.For(this).RightEdge(centerScreen, OffScreenPosAdjustment), 2).Eased(Ease.InQuad);
        // The child goes after it as soon as it is out of the picture.
        while (Craft.Position.X < Camera.For(this).RightEdge(centerScreen, HalfLength).X) yield return Wait.Frame;
        SubSceneSession.Of(this).GoToNeighbour();
    }

    void Fire(string sound) => Sound.Fire(sound, Craft);
}
