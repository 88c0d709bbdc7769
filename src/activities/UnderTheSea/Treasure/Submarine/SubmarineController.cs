namespace Mobbi.UnderTheSea;

/// <summary>
/// Submarine for the treasure hunt. It dives when the player closes the lid with a passenger on board. Under water, it follows the pointer
/// and collects coins until it returns to the pier.
/// </summary>
public sealed class SubmarineController : SceneSingleton<SubmarineController>, ICollisionEnter, ITriggerEnter
{
    /// <summary>
    /// Time without steering before a swipe can change the sub-scene, in seconds. Until then, or while a coin is visible, swipes are
    /// disabled.
    /// </summary>
    const float SwipeDelay = 8;

    /// <summary>Maximum duration of the trip to a tapped point, in seconds.</summary>
    const float MaxTapSeconds = 2;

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

    /// <summary>Touch area for steering the submarine. While it is disabled, swipes change the sub-scene.</summary>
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
    public SoundClip diveClip = Sound.GetClip("dive_big");
    public SoundClip resurfaceClip = SeaSounds.Book.GetClip("rising");
    public SoundClip[] bumpClips = [Sound.GetClip("bump_01"), Sound.GetClip("bonk_big")];

    Coroutine? scriptedMovement;
    float angleVelocity;
    float restTime;

    /// <summary>Whether the player can steer the submarine.</summary>
    public bool Interactable
    {
        get;
        internal set
        {
            field = value;
            steeringSurface.IsEnabled = value;
        }
    }

    /// <summary>Whether the submarine is on a dive. True until it has docked at the pier again.</summary>
    public bool IsOnDive { get; private set; }

    /// <summary>Speed of the submarine, in units per second.</summary>
    public float CurrentSpeed { get; private set; }

    /// <summary>Speed of the propeller, as a fraction of the maximum speed.</summary>
    public float PropellerSpeed => Propeller.Speed;

    /// <summary>Whether the submarine is following a held pointer.</summary>
    public bool IsNavigatingByDrag => Steering.IsFollowingPointer;

    public Vector3 Velocity => rgdbody2D.IsDynamic ? rgdbody2D.Velocity : default;

    public IEnumerable<SubmarinePassenger> Crew => snapPegs.Select(static seat => seat.AttachedItem).OfType<SubmarinePassenger>();

    internal SubmarinePropeller Propeller => field ??= new(this);

    /// <summary>Target rotation of the hull, which turns towards it gradually.</summary>
    internal Quaternion TargetRotation { get; set; } = Quaternion.Identity;

    internal SubmarineSteering Steering => field ??= new(this);

    SubmarineTrip Trip => field ??= new(this);

    static SubmarineActivityController ActivityController => SubmarineActivityController.Instance;

    public void DragNav(PointerEvent pointer)
    {
        if (Interactable) RunCoroutine(Steering.SteerByDrag(pointer));
    }

    public void StopDragNav()
    {
        if (Interactable) InterruptNavigation();
    }

    public void TapNav(PointerEvent pointer)
    {
        if (Interactable) RunCoroutine(Steering.SteerTo(Steering.GetTarget(pointer), MaxTapSeconds));
    }

    public void InterruptNavigation() => Steering.Interrupt();

    public void Dive()
    {
        subCamController.Play();
        StartScriptedMovement(Trip.DiveToCave());
        ActivityController.SubmarineDived();
        voices.ResetCrewReactions();
    }

    public void Dock() => StartScriptedMovement(Trip.ReturnToPier());

    /// <summary>Stops the submarine where it is. Called when the player leaves the sub-scene.</summary>
    public void Stop()
    {
        scriptedMovement?.Stop();
        coinPanel.IsVisible = false;
        Interactable = false;
        InterruptNavigation();
        subCamController.Stop();
    }

    /// <summary>Moves the submarine back to the pier instantly and makes its seats available.</summary>
    public void ResetSubmarine()
    {
        Stop();
        rgdbody2D.IsDynamic = false;
        Transform.Position = dockingRef.Position;
        TargetRotation = dockingRef.Rotation;
        pivotTransform.Rotation = TargetRotation;
        angleVelocity = 0;
        Propeller.TargetSpeed = 0;
        SetOnDive(false);
        lid.OpenLid();
    }

    /// <summary>Returns the free seat closest to a position, or null if there is none. No seats are available during a dive.</summary>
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
        float minStrength = IsNavigatingByDrag ? .9f : .5f;
        if (!Interactable || strength <= minStrength) return;
        Steering.BlockFor(strength * .5f);
        if (!IsNavigatingByDrag) InterruptNavigation();
        subCamController.ShakeCamera(contact.Normal, strength);
        sfxSource.PlayOneShot(GameRandom.Pick(bumpClips));
        animator.SetTrigger("Bump");
        voices.ReactToWallBump();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other == caveExit && Interactable) LeaveCave();
        else if (TryTakeTreasure(other) && Interactable) InterruptNavigation();
    }

    protected override void OnUpdate()
    {
        restTime = Propeller.IsIdle ? restTime + Time.Delta : 0;
        // The player may reach for a coin at the edge of the screen. A swipe there would end the dive.
        SubSceneSession.FindFor(this).AreSwipesDisabled = Interactable && (restTime < SwipeDelay || IsCoinVisible());
        pivotTransform.TurnTowards(TargetRotation, ref angleVelocity, rotationSmoothTime);
        Propeller.Update();
    }

    protected override void OnPhysicsStep()
    {
        CurrentSpeed = MathF.Min(Velocity.Length(), topSpeed);
        if (CurrentSpeed == topSpeed) rgdbody2D.Velocity = Velocity.Normalized() * topSpeed;
    }

    // Collects a coin or opens a treasure chest. Returns whether the touched object is one of them and has not been found yet.
    bool TryTakeTreasure(Collider touched)
    {
        if (touched.Get<Coin>() is { IsFound: false } coin && coin.IsInSightOf(Transform.Position))
        {
            ActivityController.CollectCoin(coin);
            voices.ReactToFoundCoin();
            return true;
        }
        if (touched.Get<TreasureChest>() is not { IsOpen: false } chest) return false;
        chest.Open();
        voices.ReactToOpenedChest();
        return true;
    }

    void LeaveCave()
    {
        Dock();
        GoldFishSchool.ReleaseGoldFish();
    }

    bool IsCoinVisible() => ActivityController.caveGenerator.HasCoinInView(Camera.GetCameraOf(this));

    void StartScriptedMovement(IEnumerator<Wait> steps)
    {
        scriptedMovement?.Stop();
        Interactable = false;
        InterruptNavigation();
        scriptedMovement = RunCoroutine(steps);
    }

    /// <summary>Sets whether the submarine is on a dive. Its lid and seats are disabled in the meantime.</summary>
    internal void SetOnDive(bool isOnDive)
    {
        IsOnDive = isOnDive;
        lid.touchArea.IsEnabled = !isOnDive;
        foreach (var seat in snapPegs) seat.SetAvailable(!isOnDive);
    }
}
