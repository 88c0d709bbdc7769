namespace Mobbi.AtTheVet;

/// <summary>Component for a pet that is afraid of the vet. It looks sad and shakes until the player has calmed it.</summary>
sealed class CALM_Tottle : PracticeFigure
{
    /// <summary>Pause between two bouts of shaking, in seconds.</summary>
    const float ShakePause = 4;

    /// <summary>Duration of a bout of shaking, in seconds.</summary>
    const float ShakeTime = 1;

    /// <summary>Maximum offset of the pet while it shakes, in units.</summary>
    const float ShakeStrength = .1f;

    /// <summary>Species of the pet, as defined in <see cref="Toy.AnimalFigure"/>.</summary>
    public string species = "";

    /// <summary>Particle system of drops of sweat above the frightened pet's head.</summary>
    public ParticleSystem distressParticles = null!;

    /// <summary>Point in the pet's mouth to which treats fly.</summary>
    public Transform snackPoint = null!;

    Coroutine? shakeSequence;

    /// <summary>Name of the sound that the pet makes when it enters the room.</summary>
    public string ComeInAudio => $"sfx_avet_{Pets.GetSoundName(species)}_negative";

    static SceneController_CALM Room => SceneController_CALM.Instance;

    /// <summary>Makes the pet walk in, and waits until it has arrived.</summary>
    /// <param name="jumpOnSpot">Position in front of the examination table, to which the pet walks.</param>
    public Wait ComeIn(Transform jumpOnSpot) => StartTask(task => WalkIn(task, jumpOnSpot)).WaitForEnd();

    static IEnumerator<Wait> WalkIn(FigureTask task, Transform jumpOnSpot)
    {
        yield return task.Seek(jumpOnSpot, stoppingDistance: .5f);
    }

    /// <summary>Makes the pet jump to an attach point, and retries until it has landed there.</summary>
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
    /// Sets whether the pet looks relaxed or afraid: changes its facial expression, and shows or hides its drops of sweat.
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

    /// <summary>Called when the player has earned all hearts for the pet: makes it stop shaking and celebrate.</summary>
    public void HeartsFull()
    {
        StopShaking();
        SetRelaxed(true);
        TrySetState(new CelebratingState(new IdleState()));
    }

    /// <summary>Makes the pet leave, and waits until it is off the screen.</summary>
    /// <param name="jumpOffSpot">Position to which the pet jumps from the examination table.</param>
    /// <param name="exit">Position off the screen to which the pet walks.</param>
    public Wait Leave(Transform jumpOffSpot, Transform exit) => StartTask(task => WalkOut(task, jumpOffSpot, exit)).WaitForEnd();

    static IEnumerator<Wait> WalkOut(FigureTask task, Transform jumpOffSpot, Transform exit)
    {
        yield return task.HopTo(() => jumpOffSpot, duration: 1);
        yield return task.Seek(exit);
    }

    protected override void OnDisabled() => StopShaking();
}
