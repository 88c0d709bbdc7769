namespace Mobbi.WorldAnimals;

/// <summary>
/// Component for a lion cub that growls when tapped, and sometimes roars like the adult lion. When the player drops it near the water, it
/// drinks, and a crocodile emerges.
/// </summary>
public sealed class LionCub : Animal
{
    static readonly int drinkAnimatorStateHash = Animator.Hash("Drink");

    /// <summary>Z coordinate of the plane in which the player drags the cub.</summary>
    public float overrideZDragCoordinate;

    /// <summary>Edge of the water. A cub to the right of this position counts as near the water.</summary>
    public Transform waterRefTransform = null!;

    /// <summary>Distance from the edge of the water within which the cub also counts as near the water, in units.</summary>
    public float waterActivityRadius = 2.5f;

    /// <summary>
    /// Path of the cub to the water. The last point is the drinking place. The cub drinks in the direction from the previous point to this
    /// one.
    /// </summary>
    public Transform[] wayPoints = [];

    public WaterWave drinkWaterCircles = null!;
    public Crocodile crocodile = null!;

    /// <summary>Probability that the first tap after a roar causes another roar, from 0 to 1.</summary>
    public float roarProbability = .1f;

    /// <summary>Factor by which the probability of a roar increases with each growl.</summary>
    public float roarProbabilityMultiplier = 1.5f;

    public SoundClip growlClip = null!;
    public SoundClip bigRoarAudioClip = null!;
    public SoundSource drinkWaterLoopAudioSource = null!;

    /// <summary>Distance between the camera and the drinking cub during the close-up, in units.</summary>
    public float camZoomDistace = 6;

    /// <summary>Duration of the close-up of the cub drinking, in seconds.</summary>
    public float camZoomDuration = 12;

    /// <summary>Smoothing time for moving the camera to the cub, in seconds.</summary>
    public float camZoomSmoothTime = 4;

    /// <summary>Smoothing time for returning the camera after the close-up, in seconds.</summary>
    public float camZoomResetSmootTime = 2;

    readonly CubDrink drink;
    Coroutine? activity;

    /// <summary>Current probability that a tap causes a roar, from 0 to 1.</summary>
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

    /// <summary>Makes the other animals look at the cub. Called when the cub's roar begins in the animation.</summary>
    public void FreakFreakables()
    {
        if (SavannaActivityController.Instance is not { } safari) return;
        Animal[] animals = [safari.adultLion, safari.adultGiraffe, safari.babyGiraffe];
        foreach (var animal in animals) animal.SetTemporaryObjectOfInterest(Transform, GameRandom.Range(2, 3f), overrideCurrent: false);
    }

    public void SwishTail() => animator.SetTrigger("TailSwish");

    public bool IsCloseToWater() => SnapPeg is null && (Transform.Position.X > waterRefTransform.Position.X
        || Transform.Position.GroundDistanceTo(waterRefTransform.Position) < waterActivityRadius);

    /// <summary>
    /// Returns the points of the path to the drinking place that are still ahead of the cub. Empty if the cub is already there.
    /// </summary>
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

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        SavannaActivityController.Instance?.MakeOthersLookAround(except: this);
        if (IsClumsyTap(eventData) || IsOnGround && IsCloseToWater()) OnTap(eventData);
    }

    public override void Land()
    {
        base.Land();
        if (IsCloseToWater()) HandleTap();
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, overrideZDragCoordinate));
}
