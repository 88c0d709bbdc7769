namespace Mobbi.AtTheVet;

/// <summary>A pet that is afraid of the vet: it trembles and makes a long face until its hearts are full.</summary>
sealed class CALM_Tottle : PracticeFigure
{
    const float StillTime = 4;
    const float TrembleTime = 1;
    const float TrembleStrength = .1f;

    public string species = "";
    public ParticleSystem distressParticles = null!;
    public Transform snackPoint = null!;

    Coroutine? shakeSequence;

    /// <summary>What it says as it comes in.</summary>
    public string ComeInAudio => $"sfx_avet_{Pets.VoiceOf(species)}_negative";

    static SceneController_CALM Room => SceneController_CALM.Instance;

    /// <summary>For a routine to wait for. Nothing can keep it from getting there: while it is on its way, no finger moves it.</summary>
    public Wait JumpOnAp(AttachPoint point) => Wait.For(JumpTo(point));

    /// <summary>Round what stands beside the table.</summary>
    public Wait ComeIn(Transform beforeTable) => Do(task => Come(task, beforeTable)).End();

    public Wait Leave(Transform jumpOffSpot, Transform exit) => Do(task => Leave(task, jumpOffSpot, exit)).End();

    public void StartShaking() => Restart(ref shakeSequence, Tremble());

    /// <summary>For a moment it forgets to be afraid, or remembers.</summary>
    public void Relax(bool isRelaxed)
    {
        Object.SetSad(species, isSad: !isRelaxed);
        if (isRelaxed) distressParticles.Stop();
        else distressParticles.Play();
    }

    public void HeartsFull()
    {
        StopShaking();
        Relax(true);
        TrySetState(new CelebratingState(new IdleState()));
    }

    protected override void HandleTap()
    {
        if (Room.PetReady) base.HandleTap();
    }

    protected override void HandleDragBegin(PointerEvent eventData) => StopShaking();

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (Room.PetReady) WhenIdle(StartShaking);
    }

    protected override void OnDisabled() => StopShaking();

    void StopShaking()
    {
        shakeSequence?.Stop();
        if (IsAttached) Transform.LocalPosition = default;
    }

    IEnumerator<Wait> JumpTo(AttachPoint point)
    {
        StopShaking();
        while (AttachPoint != point)
        {
            yield return Wait.Until(() => IsIdle);
            if (!JumpToAttachPoint(point, 1, Utils.JumpCurve)) yield return Wait.Frame;
            else yield return Wait.Until(() => IsIdle);
        }
        StartShaking();
    }

    static IEnumerator<Wait> Come(FigureTask task, Transform beforeTable)
    {
        yield return task.Seek(beforeTable, .5f);
    }

    IEnumerator<Wait> Leave(FigureTask task, Transform jumpOffSpot, Transform exit)
    {
        yield return task.HopTo(() => jumpOffSpot, 1);
        yield return task.Seek(exit);
    }

    IEnumerator<Wait> Tremble()
    {
        while (true)
        {
            yield return Wait.Seconds(StillTime);
            yield return Over(TrembleTime, progress =>
            {
                if (IsAttached && IsIdle)
                    Transform.LocalPosition = TrembleStrength * (1 - progress) * new Vector3(Chance.Range(-1, 1f), 0, Chance.Range(-1, 1f));
            });
            if (IsAttached) Transform.LocalPosition = default;
        }
    }
}
