namespace Mobbi.SoundsOfSummer;

/// <summary>The party at the pool: three guests walk in, and dance as soon as the ball comes down.</summary>
public sealed class SceneController_SUNS : AbstractSceneController<SceneController_SUNS>
{
    const float Hop = .4f;

    public SUNS_DJ sunsDJ = null!;

    /// <summary>Who dances, in the order in which they begin.</summary>
    public List<Tottle_SUNS> tottles = [];

    public Tottle_SUNS mirelJrTottle = null!;
    public Tottle_SUNS mennowTottle = null!;
    public Tottle_SUNS nivaTottle = null!;

    /// <summary>Where each of them walks to.⧉3</summary>
    public Transform mirelStartTargetPosition = null!;
    public Transform mennowStartTargetPosition = null!;
    public Transform nivaStartTargetPosition = null!;

    /// <summary>Where the first one hops next, and from there onto the slide.⧉2</summary>
    public AttachPoint mireljrStartAttachPoint = null!;
    public AttachPoint slideAP = null!;

    public bool IsDiscoParty { get; private set; }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        FigIntroBehaviour(mirelJrTottle, mirelStartTargetPosition, mireljrStartAttachPoint);
        FigIntroBehaviour(mennowTottle, mennowStartTargetPosition);
        FigIntroBehaviour(nivaTottle, nivaStartTargetPosition);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        sunsDJ.StartParty();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        sunsDJ.EndParty();
    }

    /// <summary>Anybody who is free waves, and not only who waits on the slide: up there he is small.</summary>
    public override void HandleTimeOut() => tottles.FindAll(static figure => figure.IsIdle).RandomElement()?.WaveAt(null);

    public void StartDancing()
    {
        IsDiscoParty = true;
        for (int i = 0; i < tottles.Count; i++)
            if (!tottles[i].Swimming.IsSwimming) tottles[i].DanceAfter(1.5f * i);
    }

    public void FinishDancing() => IsDiscoParty = false;

    // Whoever swims, slides or sits somewhere has come already.
    void FigIntroBehaviour(Tottle_SUNS fig, Transform startTargetPosition, AttachPoint? ap = null)
    {
        if (fig.IsFreeOnDeck) fig.Do(task => WalkIn(task, fig, startTargetPosition, ap));
    }

    IEnumerator<Wait> WalkIn(FigureTask task, Tottle_SUNS fig, Transform startTargetPosition, AttachPoint? ap)
    {
        yield return task.TurnTo(startTargetPosition);
        yield return task.Seek(startTargetPosition, .3f);
        yield return task.TurnTo(Camera.For(this).Transform);
        if (ap is not null)
        {
            yield return task.JumpOnto(ap, Hop);
            yield return task.JumpOnto(slideAP, Hop);
        }
        yield return task.Gesture(() => fig.WaveAt(null));
        ResetTimeout();
    }
}
