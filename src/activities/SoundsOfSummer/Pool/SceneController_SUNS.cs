namespace Mobbi.SoundsOfSummer;

/// <summary>Pool party scene controller. Three guests walk in at the start, and dance during the disco.</summary>
public sealed class SceneController_SUNS : AbstractSceneController<SceneController_SUNS>
{
    const float HopSeconds = .4f;

    public SUNS_DJ sunsDJ = null!;

    /// <summary>Guests of the pool party, in the order in which they start dancing.</summary>
    public List<Tottle_SUNS> tottles = [];

    public Tottle_SUNS mirelJrTottle = null!;
    public Tottle_SUNS mennowTottle = null!;
    public Tottle_SUNS nivaTottle = null!;

    /// <summary>Position that <see cref="mirelJrTottle"/> walks to at the start.</summary>
    public Transform mirelStartTargetPosition = null!;

    /// <summary>Position that <see cref="mennowTottle"/> walks to at the start.</summary>
    public Transform mennowStartTargetPosition = null!;

    /// <summary>Position that <see cref="nivaTottle"/> walks to at the start.</summary>
    public Transform nivaStartTargetPosition = null!;

    /// <summary>Attach point on the step from which <see cref="mirelJrTottle"/> jumps onto the slide.</summary>
    public AttachPoint mireljrStartAttachPoint = null!;

    /// <summary>Attach point at the top of the slide.</summary>
    public AttachPoint slideAP = null!;

    public bool IsDiscoParty { get; private set; }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        FigIntroBehaviour(mirelJrTottle, mirelStartTargetPosition, mireljrStartAttachPoint);
        FigIntroBehaviour(mennowTottle, mennowStartTargetPosition);
        FigIntroBehaviour(nivaTottle, nivaStartTargetPosition);
    }

    /// <summary>Makes a guest walk in at the start of the pool party, unless the guest is already swimming, sliding or sitting.</summary>
    /// <param name="step">Step from which the guest jumps onto the slide, or null to stay on the terrace.</param>
    void FigIntroBehaviour(Tottle_SUNS guest, Transform target, AttachPoint? step = null)
    {
        if (guest.IsFreeOnDeck) guest.StartTask(task => WalkIn(task, guest, target, step));
    }

    IEnumerator<Wait> WalkIn(FigureTask task, Tottle_SUNS guest, Transform target, AttachPoint? step)
    {
        const float StoppingDistance = .3f;
        // A guest who is already there would only turn its back to the player.
        if (Vector3.Distance(guest.Transform.Position, target.Position) > StoppingDistance)
        {
            yield return task.TurnTo(target);
            yield return task.Seek(target, StoppingDistance);
        }
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        if (step is not null)
        {
            yield return task.JumpOnto(step, HopSeconds);
            yield return task.JumpOnto(slideAP, HopSeconds, height: .3f);
        }
        yield return task.PlayGesture(guest.WaveAtCamera);
        ResetTimeout();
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

    /// <summary>Makes a random free guest wave at the camera to prompt an idle player.</summary>
    public override void HandleTimeOut() => tottles.FindAll(static figure => figure.IsIdle).RandomElement()?.WaveAtCamera();

    public void StartDancing()
    {
        const float Interval = 1.5f;
        IsDiscoParty = true;
        for (int i = 0; i < tottles.Count; i++)
            if (!tottles[i].Swimming.IsSwimming) tottles[i].StartDancingAfter(Interval * i);
    }

    public void FinishDancing() => IsDiscoParty = false;
}
