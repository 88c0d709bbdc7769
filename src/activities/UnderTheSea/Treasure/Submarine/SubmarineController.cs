namespace Mobbi.UnderTheSea;

/// <summary>
/// The submarine: it dives when its lid is shut on a crew, swims after a finger, gathers what it touches, and docks again.
/// </summary>
public sealed class SubmarineController : SceneSingleton<SubmarineController>, ICollisionEnter, ITriggerEnter
{
    const float propellerSpeedMultiplier = 20;
    const float IdleSpeed = .05f;

    // Seconds without steering after which a child who sees no coin may have lost its way.
    const float SwipeDelay = 8;

    public float acceleration = 10;
    public float topSpeed = 5;
    public float rotationSmoothTime = .3f;
    public float stoppingDistance = 1.3f;
    public float pitchMultiplier = 1;
    public Transform pivotTransform = null!;
    public Transform propellerTransform = null!;
    public Transform dockingRef = null!;
    public Transform caveEntryRef = null!;
    public Collider caveExit = null!;
    public Collider bodyTapCheckCollider = null!;

    /// <summary>Takes the fingers that steer; while it is off they swipe.</summary>
    public Collider steeringSurface = null!;

    public BaseSnapPeg[] snapPegs = [];
    public ParticleSystem[] bubbleEmitters = [];
    public PhysicsBody rgdbody2D = null!;
    public Animator animator = null!;
    public SubmarineLid lid = null!;
    public CrewVoices voices = null!;
    public SubmarineCameraController subCamController = null!;
    public SchoolOfFish GoldFishSchool = null!;
    public CoinPanel coinPanel = null!;
    public SoundSource propellerAudioSource = null!;
    public SoundSource sfxSource = null!;
    public SoundClip diveClip = Sound.Clip("dive_big");
    public SoundClip resurfaceClip = SeaSounds.Book.Clip("rising");
    public SoundClip[] bumpClips = [Sound.Clip("bump_01"), Sound.Clip("bonk_big")];

    readonly RunToken tripToken = new();
    readonly List<RayHit> hits = [];
    Coroutine? journey;
    Quaternion targetRotation = Quaternion.Identity;
    float angleVelocity;
    float targetPropellerSpeed;
    float propellerSpeedChangeVelocity;
    float navDisableTimer;
    float restTime;

    /// <summary>The child may steer.</summary>
    public bool Interactable
    {
        get;
        private set => steeringSurface.IsEnabled = field = value;
    }

    /// <summary>From the dive until it lies at the pier again.</summary>
    public bool IsAway { get; private set; }

    public float CurrentSpeed { get; private set; }

    public float PropellerSpeed { get; private set; }

    /// <summary>It follows a finger.</summary>
    public bool NavigatingByDrag { get; private set; }

    public Vector3 Velocity => rgdbody2D.IsDynamic ? rgdbody2D.Velocity : default;

    public IEnumerable<SubmarinePassenger> Crew => snapPegs.Select(static seat => seat.AttachedItem).OfType<SubmarinePassenger>();

    static SubmarineActivityController Hunt => SubmarineActivityController.Instance;

    public void DragNav(PointerEvent pointer)
    {
        if (Interactable) Run(DragNavigation(pointer));
    }

    public void StopDragNav()
    {
        if (Interactable) InterruptNavigation();
    }

    public void TapNav(PointerEvent pointer)
    {
        if (Interactable) Run(TapNavigation(TargetOf(pointer)));
    }

    public void InterruptNavigation()
    {
        tripToken.Cancel();
        NavigatingByDrag = false;
        rgdbody2D.Force = default;
        targetRotation = Swimming.SideViewRotation(pivotTransform.Side());
        targetPropellerSpeed = IdleSpeed;
    }

    public void Dive()
    {
        subCamController.Play();
        SetOut(DiveCoroutine());
        Hunt.SubmarineDived();
        voices.ResetCrewReactions();
    }

    public void Dock() => SetOut(DockCoroutine());

    /// <summary>The child leaves: it stops where it is.</summary>
    public void Halt()
    {
        journey?.Stop();
        coinPanel.IsVisible = false;
        Interactable = false;
        InterruptNavigation();
        subCamController.Stop();
    }

    /// <summary>Puts it at its berth at once, with seats that take passengers.</summary>
    public void ResetSubmarine()
    {
        Halt();
        rgdbody2D.IsDynamic = false;
        Transform.Position = dockingRef.Position;
        targetRotation = dockingRef.Rotation;
        pivotTransform.Rotation = targetRotation;
        angleVelocity = 0;
        targetPropellerSpeed = 0;
        SetAway(false);
        lid.OpenLid();
    }

    /// <summary>The nearest free seat, while it lies at the pier.</summary>
    public BaseSnapPeg? GetClosestAvailabePeg(Vector3 position) =>
        snapPegs.Where(static seat => seat.IsAvailableAndUnoccupied)
            .MinBy(seat => Vector3.DistanceSquared(seat.Transform.Position, position));

    public void PunchDown() => animator.SetTrigger("PunchDown");

    public void HappyCrewReaction()
    {
        foreach (var passenger in Crew) passenger.HappyReaction();
    }

    public void OnCollisionEnter(Contact contact)
    {
        float strength = contact.Speed / topSpeed;
        if (!Interactable || strength <= (NavigatingByDrag ? .9f : .5f)) return;
        navDisableTimer = strength * .5f;
        if (!NavigatingByDrag) InterruptNavigation();
        subCamController.ShakeCamera(contact.Normal, strength);
        sfxSource.PlayOneShot(Chance.Pick(bumpClips));
        animator.SetTrigger("Bump");
        voices.CrewBumpedIntoWall();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other == caveExit && Interactable)
        {
            Dock();
            for (int i = 0; i < GoldFishSchool.Fishes.Count; i++) ((GoldFish)GoldFishSchool.Fishes[i]).Surface(delay: i);
            GoldFishSchool.Fishes.Clear();
            return;
        }
        if (other.Get<Coin>() is { IsFound: false } coin && coin.IsInSightOf(Transform.Position))
        {
            Hunt.CollectCoin(coin);
            voices.CrewFoundCoin();
        }
        else if (other.Get<TreasureChest>() is { IsOpen: false } chest)
        {
            chest.Open();
            voices.CrewOpenedChest();
        }
        else return;
        if (Interactable) InterruptNavigation();
    }

    protected override void OnUpdate()
    {
        // Coins lie where the arrows are, and a finger that reaches for one would end the hunt.
        restTime = targetPropellerSpeed > IdleSpeed ? 0 : restTime + Time.Delta;
        SubSceneSession.Of(this).DisablesSwipes = Interactable && (restTime < SwipeDelay || SeesCoin());
        pivotTransform.Steer(targetRotation, ref angleVelocity, rotationSmoothTime);
        PropellerSpeed = Smooth.Damp(PropellerSpeed, targetPropellerSpeed, ref propellerSpeedChangeVelocity, .1f);
        propellerTransform.Rotate(z: -propellerSpeedMultiplier * PropellerSpeed);
        foreach (var bubbles in bubbleEmitters) bubbles.Rate = 10 * PropellerSpeed;
        propellerAudioSource.Pitch = (pitchMultiplier - .5f) * Math.Clamp(PropellerSpeed, 0, 1) + .5f;
        propellerAudioSource.Volume = MathF.Max(PropellerSpeed - IdleSpeed, 0);
    }

    protected override void OnPhysicsStep()
    {
        CurrentSpeed = MathF.Min(Velocity.Length(), topSpeed);
        if (CurrentSpeed == topSpeed) rgdbody2D.Velocity = Velocity.Normalized() * topSpeed;
    }

    bool SeesCoin()
    {
        var child = Camera.For(this);
        return Hunt.caveGenerator.Coins.Exists(coin => coin.IsAlive && !coin.IsFound && child.IsInView(coin.Transform.Position));
    }

    void SetOut(IEnumerator<Wait> steps)
    {
        journey?.Stop();
        Interactable = false;
        InterruptNavigation();
        journey = Run(steps);
    }

    void SetAway(bool isAway)
    {
        IsAway = isAway;
        lid.touchArea.IsEnabled = !isAway;
        foreach (var seat in snapPegs) seat.SetAvailable(!isAway);
    }

    // A finger on the submarine itself means "straight on".
    Vector3 TargetOf(PointerEvent pointer)
    {
        Toybox.Physics.RayCastAll(Camera.For(this).RayThrough(pointer.Position), hits, 100);
        foreach (var hit in hits)
            if (hit.Collider == bodyTapCheckCollider) return Transform.Position + pivotTransform.Forward * 3;
        return pointer.PointOnPlane(DragPlane.Through(Transform.Position));
    }

    void SteerToward(Vector3 target)
    {
        var direction = ((target - Transform.Position) with { Z = 0 }).Normalized();
        // Straight up or down it keeps its side toward the child.
        targetRotation =
            Swimming.SideViewRotation(MathF.Abs(direction.X) > .15f ? MathF.Sign(direction.X) : pivotTransform.Side(),
            Swimming.Pitch(direction));
        rgdbody2D.Force = direction * acceleration;
        targetPropellerSpeed = 1;
    }

    IEnumerator<Wait> DragNavigation(PointerEvent pointer)
    {
        var run = tripToken.Next();
        NavigatingByDrag = true;
        for (navDisableTimer = -1; run.IsNewest; navDisableTimer -= Time.Delta)
        {
            if (navDisableTimer < 0) SteerToward(TargetOf(pointer));
            else rgdbody2D.Force = default;
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> TapNavigation(Vector3 target)
    {
        var run = tripToken.Next();
        float timeOut = Interactable ? 2 : 10;
        float stuck = 0;
        for (float time = 0; time < timeOut && stuck < .1f; time += Time.Delta)
        {
            if ((target - Transform.Position).AsVector2().Length() <= stoppingDistance) break;
            SteerToward(target);
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
            stuck = CurrentSpeed < .1f ? stuck + Time.Delta : 0;
        }
        InterruptNavigation();
    }

    IEnumerator<Wait> DiveCoroutine()
    {
        Hunt.SetPassengersDraggable(false);
        SetAway(true);
        sfxSource.PlayOneShot(diveClip);
        var start = Transform.Position;
        yield return Over(.8f, progress => Transform.Position = start.Add(y: -4 * Easing.Quadratic.Out(progress * .8f * .5f)));
        rgdbody2D.IsDynamic = true;
        voices.CrewDivedIn();
        yield return Wait.For(TapNavigation(caveEntryRef.Position));
        coinPanel.IsVisible = true;
        Interactable = true;
    }

    IEnumerator<Wait> DockCoroutine()
    {
        yield return Wait.For(TapNavigation(dockingRef.Position));
        rgdbody2D.Velocity = default;
        coinPanel.IsVisible = false;
        rgdbody2D.IsDynamic = false;
        sfxSource.PlayOneShot(resurfaceClip);
        targetRotation = dockingRef.Rotation;
        var start = Transform.Position;
        yield return Over(Transform.DistanceTo(dockingRef) * 4 / topSpeed, progress =>
        {
            Transform.Position = Vector3.Lerp(start, dockingRef.Position, Easing.Quadratic.InOut(progress));
            foreach (var passenger in Crew.Cast<Animal>()) passenger.ResetNeckRotations();
        });
        targetPropellerSpeed = 0;
        yield return Wait.Seconds(1);
        Hunt.SetPassengersDraggable(true);
        SetAway(false);
        subCamController.Stop();
        lid.OpenLid();
        Hunt.SubmarineDocked();
    }
}
