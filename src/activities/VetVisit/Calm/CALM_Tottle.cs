namespace Mobbi.AtTheVet;

/// <summary>Pet that is afraid of the vet. It looks sad and trembles until the player has calmed it.</summary>
sealed class CALM_Tottle : PracticeFigure
{
    /// <summary>Pause between two bouts of trembling, in seconds.</summary>
    const float ShakePause = 4;

    /// <summary>Duration of each bout of trembling, in seconds.</summary>
    const float ShakeTime = 1;

    /// <summary>Maximum offset of the pet while it trembles, in units.</summary>
    const float ShakeStrength = .1f;

    /// <summary>Species of the pet, as accepted by <see cref="Toy.AnimalFigure"/>.</summary>
    public string species = "";

    /// <summary>Particle system for the beads of sweat above the frightened pet's head.</summary>
    public ParticleSystem distressParticles = null!;

    /// <summary>Point in the pet's mouth that treats fly to.</summary>
    public Transform snackPoint = null!;

    Coroutine? shakeSequence;

    /// <summary>Name of the sound that the pet makes as it enters the room.</summary>
    public string ComeInAudio => $"sfx_avet_{Pets.GetSoundName(species)}_negative";

    static SceneController_CALM Room => SceneController_CALM.Instance;

    /// <summary>Makes the pet walk in. The returned wait ends when it has arrived.</summary>
    /// <param name="jumpOnSpot">Spot in front of the examination table that the pet walks to.</param>
    public Wait ComeIn(Transform jumpOnSpot) => StartTask(task => WalkIn(task, jumpOnSpot)).WaitForEnd();

    static IEnumerator<Wait> WalkIn(FigureTask task, Transform jumpOnSpot)
    {
        yield return task.Seek(jumpOnSpot, stoppingDistance: .5f);
    }

    /// <summary>Makes the pet jump to an attach point, retrying until it succeeds. The returned wait ends when it has landed.</summary>
    public Wait JumpOnAp(AttachPoint point) => Wait.For(JumpTo(point));

    IEnumerator<Wait> JumpTo(AttachPoint point)
    {
        StopShaking();
        while (AttachPoint != point)
        {
            yield return Wait.Until(() => IsIdle);
            bool isJumping = JumpToAttachPoint(point, duration: 1, Utils.JumpCurve);
            yield return isJumping ? Wait.Until(() => IsIdle) : Wait.NextFrame;
        }
        StartShaking();
    }

    public void StartShaking() => Restart(ref shakeSequence, ShakePeriodically());

    IEnumerator<Wait> ShakePeriodically()
    {
        while (true)
        {
            yield return Wait.Seconds(ShakePause);
            yield return Over(ShakeTime, progress => OffsetRandomly(ShakeStrength * (1 - progress)));
            if (IsAttached) Transform.LocalPosition = default;
        }
    }

    void OffsetRandomly(float distance)
    {
        if (IsAttached && IsIdle) Transform.LocalPosition = distance * new Vector3(GameRandom.Range(-1, 1f), 0, GameRandom.Range(-1, 1f));
    }

    void StopShaking()
    {
        shakeSequence?.Stop();
        if (IsAttached) Transform.LocalPosition = default;
    }

    /// <summary>
    /// Sets whether the pet looks relaxed or afraid. Changes its facial expression and shows or hides the beads of sweat.
    /// </summary>
    public void SetRelaxed(bool isRelaxed)
    {
        Object.SetSad(species, isSad: !isRelaxed);
        if (isRelaxed) distressParticles.Stop();
        else distressParticles.Play();
    }

    protected override void HandleTap()
    {
        if (Room.PetReady) base.HandleTap();
    }

    protected override void HandleDragBegin(PointerEvent pointer) => StopShaking();

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        if (Room.PetReady) WhenIdle(StartShaking);
    }

    /// <summary>Makes the pet stop trembling and celebrate. Called when the player has earned all hearts for it.</summary>
    public void HeartsFull()
    {
        StopShaking();
        SetRelaxed(true);
        TrySetState(new CelebratingState(new IdleState()));
    }

    /// <summary>Makes the pet leave. The returned wait ends when it is off-screen.</summary>
    /// <param name="jumpOffSpot">Spot on the floor that the pet jumps to from the examination table.</param>
    /// <param name="exit">Off-screen position that the pet walks to.</param>
    public Wait Leave(Transform jumpOffSpot, Transform exit) => StartTask(task => WalkOut(task, jumpOffSpot, exit)).WaitForEnd();

    static IEnumerator<Wait> WalkOut(FigureTask task, Transform jumpOffSpot, Transform exit)
    {
        yield return task.HopTo(() => jumpOffSpot, duration: 1);
        yield return task.Seek(exit);
    }

    protected override void OnDisabled() => StopShaking();
}
