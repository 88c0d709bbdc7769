namespace Mobbi.WorldAnimals;

/// <summary>
/// Lion cub that growls when tapped, and sometimes roars like the adult lion. When dropped or tapped near the water, it drinks, and a
/// crocodile surfaces.
/// </summary>
public sealed class LionCub : Animal
{
    static readonly int drinkAnimatorStateHash = Animator.Hash("Drink");

    /// <summary>Z coordinate of the cub while dragged.</summary>
    public float overrideZDragCoordinate;

    /// <summary>Edge of the water. Anywhere to the right of it, the cub counts as near the water.</summary>
    public Transform waterRefTransform = null!;

    /// <summary>Distance from the edge of the water within which the cub also counts as near the water, in units.</summary>
    public float waterActivityRadius = 2.5f;

    /// <summary>
    /// Waypoints of the cub's path to the water. The last one is the drinking spot, where the cub faces in the direction of the last path
    /// segment.
    /// </summary>
    public Transform[] wayPoints = [];

    public WaterWave drinkWaterCircles = null!;
    public Crocodile crocodile = null!;

    /// <summary>Probability of a roar at the first tap after the previous roar, from 0 to 1.</summary>
    public float roarProbability = .1f;

    /// <summary>Multiplier for the probability of a roar after each growl.</summary>
    public float roarProbabilityMultiplier = 1.5f;

    public SoundClip growlClip = null!;
    public SoundClip bigRoarAudioClip = null!;
    public SoundSource drinkWaterLoopAudioSource = null!;

    /// <summary>Distance between the camera and the drinking cub during the close-up, in units.</summary>
    public float camZoomDistace = 6;

    /// <summary>Duration of the close-up of the drinking cub, in seconds.</summary>
    public float camZoomDuration = 12;

    /// <summary>Smoothing time of the camera's movement to the cub, in seconds.</summary>
    public float camZoomSmoothTime = 4;

    /// <summary>Smoothing time of the camera's return after the close-up, in seconds.</summary>
    public float camZoomResetSmootTime = 2;

    readonly CubDrink drink;
    Coroutine? activity;

    /// <summary>Current probability of a roar at the next tap, from 0 to 1.</summary>
    float roarChance;

    public LionCub() => drink = new(this);

    bool IsOnGround => !isInAir;

    protected override void OnStarted()
    {
        base.OnStarted();
        roarChance = roarProbability;
        drinkWaterLoopAudioSource.Volume = 0;
        RunCoroutine(TailAnimation.SwishPeriodically(SwishTail));
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        HandleTap();
    }

    void HandleTap()
    {
        if (animator.IsInState(drinkAnimatorStateHash)) SwishTail();
        else if (IsOnGround && IsCloseToWater()) Restart(ref activity, drink.GoAndDrink());
        else
        {
            StopActivity();
            PlayGrowlOrRoar();
        }
    }

    void PlayGrowlOrRoar()
    {
        if (GameRandom.NextValue < roarChance)
        {
            DoBigRoar();
            return;
        }
        roarChance *= roarProbabilityMultiplier;
        animator.SetTrigger(GameRandom.Happens(.5f) ? "TapReact1" : "TapReact2");
        PlayOnce(growlClip);
    }

    public void DoBigRoar()
    {
        PlayBigRoarAudio();
        roarChance = roarProbability;
        SetTriggerBriefly("Roar", resetAfter: 1.5f);
    }

    public void PlayBigRoarAudio() => PlayOnce(bigRoarAudioClip);

    /// <summary>Makes the other animals look at the cub when its roar begins in the animation.</summary>
    public void FreakFreakables()
    {
        if (SavannaActivityController.Instance is not { } safari) return;
        Animal[] animals = [safari.adultLion, safari.adultGiraffe, safari.babyGiraffe];
        foreach (var animal in animals) animal.SetTemporaryObjectOfInterest(Transform, GameRandom.Range(2, 3f), overrideCurrent: false);
    }

    public void SwishTail() => animator.SetTrigger("TailSwish");

    public bool IsCloseToWater() => SnapPeg is null && (Transform.Position.X > waterRefTransform.Position.X
        || Transform.Position.GroundDistanceTo(waterRefTransform.Position) < waterActivityRadius);

    /// <summary>Returns the remaining points of the cub's path to the drinking spot. Empty if the cub is already there.</summary>
    public Vector3[] GetPathToDrinkPoint() => drink.GetRemainingPath();

    /// <summary>Starts the ripples and the sound of the drinking cub.</summary>
    public void StartDrinkWaterCircles() => drink.StartRipples();

    /// <summary>Stops the ripples and the sound of the drinking cub, and hides the crocodile.</summary>
    public void StopDrinkWaterCircles() => drink.StopRipples();

    public void StartDrinkingSFXLoop() => drink.Sound.Start();

    public void StopDrinkingSFXLoop() => drink.Sound.Stop();

    void StopActivity()
    {
        activity?.Stop();
        CurrentWalkSpeed = 0;
    }

    public override void FreakOut(Transform freakSourceTransform)
    {
        if (isDragged || isInAir) return;
        StopActivity();
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        if (freakSourceTransform.Get<Crocodile>() is not null) animator.SetTrigger("Freak");
        else if (freakSourceTransform.Get<Lion>() is not null)
        {
            ToIdle();
            ObjectOfInterest = freakSourceTransform;
            Restart(ref activity, AnswerRoar());
        }
        OpenEyes();
        StopDrinkWaterCircles();
    }

    IEnumerator<Wait> AnswerRoar()
    {
        try
        {
            yield return Wait.Seconds(1);
            DoBigRoar();
        }
        finally
        {
            ObjectOfInterest = null;
        }
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        StopDrinkWaterCircles();
        StopActivity();
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        ToIdle();
        SavannaActivityController.Instance?.MakeOthersWatch(this);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        SavannaActivityController.Instance?.MakeOthersLookAround(except: this);
        if (IsOnGround && IsCloseToWater()) OnTap(eventData);
    }

    public override void Land()
    {
        base.Land();
        if (IsCloseToWater()) HandleTap();
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, overrideZDragCoordinate));
}
