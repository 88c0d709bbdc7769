namespace Mobbi.WorldAnimals;

/// <summary>
/// Growls when it is tapped, and now and then roars like a big one: the longer it has not, the likelier. Near the water it goes to drink,
/// and somebody looks out of that.
/// </summary>
public sealed class LionCub : Animal
{
    /// <summary>Square of the distance at which it is at the water already.</summary>
    const float WaterDistanceSquared = .1f;

    const float DrinkTime = 5.85f;
    const float FadeTime = .5f;

    static readonly int drinkAnimatorStateHash = Animator.Hash("Drink");

    Coroutine? going;
    Coroutine? fading;
    float pseudoPrabability;
    bool doingWaterCircles;

    /// <summary>The depth in which it is carried.</summary>
    public float overrideZDragCoordinate;

    /// <summary>All that is right of it, or this near to it, is the water's edge.</summary>
    public Transform waterRefTransform = null!;

    /// <inheritdoc cref="waterRefTransform"/>
    public float waterActivityRadius = 2.5f;

    /// <summary>The way to the water. At the last one it drinks, and looks ahead from the one before.</summary>
    public Transform[] wayPoints = [];

    public WaterWave drinkWaterCircles = null!;
    public Crocodile crocodile = null!;

    /// <summary>The chance of a big roar after one, and by how much each growl multiplies it.⧉2</summary>
    public float roarProbability = .1f;
    public float roarProbabilityMultiplier = 1.5f;

    public SoundClip growlClip = null!;
    public SoundClip bigRoarAudioClip = null!;
    public SoundSource drinkWaterLoopAudioSource = null!;

    /// <summary>How near the camera comes to see it drink, for how long, and how softly.⧉4</summary>
    public float camZoomDistace = 6;
    public float camZoomDuration = 12;
    public float camZoomSmoothTime = 4;
    public float camZoomResetSmootTime = 2;

    bool IsOnGround => !isInAir;

    public void SwishTail() => animator.SetTrigger("TailSwish");

    public void DoBigRoar()
    {
        PlayBigRoarAudio();
        pseudoPrabability = roarProbability;
        Trigger("Roar", 1.5f);
    }

    public void PlayBigRoarAudio() => PlayOnce(bigRoarAudioClip);

    /// <summary>Comes from the roar's movement.</summary>
    public void FreakFreakables()
    {
        if (SavannaActivityController.Instance is not { } safari) return;
        foreach (var animal in (Animal[])[safari.adultLion, safari.adultGiraffe, safari.babyGiraffe])
            animal.SetTemporaryObjectOfInterest(Transform, Chance.Range(2, 3f), false);
    }

    public bool IsCloseToWater() => SnapPeg is null && (Transform.Position.X > waterRefTransform.Position.X
        || Transform.Position.GroundDistanceTo(waterRefTransform.Position) < waterActivityRadius);

    /// <summary>What is left of the way from here: it leaves out the points that lie behind it.</summary>
    public Vector3[] GetPathToDrinkPoint()
    {
        var position = Transform.Position;
        Vector3[] path = [.. wayPoints.Select(static point => point.Position)];
        if (Vector3.DistanceSquared(position, path[^1]) < WaterDistanceSquared) return [];
        int first = 0;
        while (Array.Exists(path[(first + 1)..], next => IsLeftOf(path[first], next))) first++;
        return path[first..];

        bool IsLeftOf(Vector3 point, Vector3 next) =>
            (point.Z - position.Z) * (next.X - position.X) - (point.X - position.X) * (next.Z - position.Z) > 0;
    }

    public void StartDrinkWaterCircles()
    {
        if (doingWaterCircles) return;
        doingWaterCircles = true;
        drinkWaterCircles.StartWaves();
        StartDrinkingSFXLoop();
    }

    public void StopDrinkWaterCircles()
    {
        drinkWaterCircles.StopWaves();
        doingWaterCircles = false;
        crocodile.AnimatePeekTo(0);
        StopDrinkingSFXLoop();
    }

    public void StartDrinkingSFXLoop()
    {
        drinkWaterLoopAudioSource.Play();
        FadeDrinking(1);
    }

    public void StopDrinkingSFXLoop() => FadeDrinking(0);

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, overrideZDragCoordinate));

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        Respond();
    }

    public override void FreakOut(Transform freakSourceTransform)
    {
        if (isDragged || isInAir) return;
        StopGoing();
        CameraEffects.Instance.OrNull()?.ResetCamera();
        if (freakSourceTransform.Get<Crocodile>() is not null) animator.SetTrigger("Freak");
        else if (freakSourceTransform.Get<Lion>() is not null)
        {
            ToIdle();
            ObjectOfInterest = freakSourceTransform;
            Restart(ref going, RoarBack());
        }
        OpenEyes();
        StopDrinkWaterCircles();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        StopDrinkWaterCircles();
        StopGoing();
        CameraEffects.Instance.OrNull()?.ResetCamera();
        ToIdle();
        SavannaActivityController.Instance?.AllWatch(this);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        SavannaActivityController.Instance?.AllLookAround(except: this);
        if (IsClumsyTap(eventData) || IsOnGround && IsCloseToWater()) OnTap(eventData);
    }

    public override void Land()
    {
        base.Land();
        if (IsCloseToWater()) Respond();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        pseudoPrabability = roarProbability;
        drinkWaterLoopAudioSource.Volume = 0;
        Run(TailSwishing.SwishAtIntervals(SwishTail));
    }

    void Respond()
    {
        if (animator.IsInState(drinkAnimatorStateHash)) SwishTail();
        else if (IsOnGround && IsCloseToWater()) Restart(ref going, GoAndDrink());
        else
        {
            StopGoing();
            if (Chance.Value < pseudoPrabability)
            {
                DoBigRoar();
                return;
            }
            pseudoPrabability *= roarProbabilityMultiplier;
            animator.SetTrigger(Chance.Happens(.5f) ? "TapReact1" : "TapReact2");
            PlayOnce(growlClip);
        }
    }

    void StopGoing()
    {
        going?.Stop();
        CurrentWalkSpeed = 0;
    }

    void FadeDrinking(float target)
    {
        float start = drinkWaterLoopAudioSource.Volume;
        Over(ref fading, FadeTime, progress => drinkWaterLoopAudioSource.Volume = Blend.Lerp(start, target, progress), () =>
        {
            if (target <= 0) drinkWaterLoopAudioSource.Stop();
        });
    }

    IEnumerator<Wait> RoarBack()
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

    IEnumerator<Wait> GoAndDrink()
    {
        foreach (var point in GetPathToDrinkPoint()) yield return Wait.For(WalkTo(point));
        CurrentWalkSpeed = 0;
        Trigger("Drink", .2f);
        Transform.Rotation = Angle.LookRotation((wayPoints[^1].Position - wayPoints[^2].Position) with { Y = 0 });
        CameraEffects.Instance.OrNull()?.ZoomFocus(HeadTransform.Position.Add(x: -1), camZoomDistace, camZoomDuration, camZoomSmoothTime,
            camZoomResetSmootTime);
        yield return Wait.Seconds(.5f);
        StartDrinkWaterCircles();
        CloseEyes();
        yield return Wait.Seconds(.5f);
        crocodile.AnimatePeekTo(1);
        yield return Wait.Seconds(DrinkTime);
        StopDrinkingSFXLoop();
        yield return Wait.Seconds(.4f);
        StopDrinkWaterCircles();
        OpenEyes();
    }

    /// <summary>The more it still has to turn, the slower it gets on.</summary>
    IEnumerator<Wait> WalkTo(Vector3 end)
    {
        var start = Transform.Position;
        var ahead = Angle.LookRotation((end - start) with { Y = 0 });
        float seconds = start.GroundDistanceTo(end) / walkMaxSpeed;
        float turnVelocity = 0;
        for (float time = 0; time < seconds;)
        {
            CurrentWalkSpeed = walkMaxSpeed;
            float angle = Angle.Between(Transform.Rotation, ahead);
            Transform.Rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, ahead, ref turnVelocity, .2f);
            Transform.Position = Vector3.Lerp(start, end, time / seconds);
            yield return Wait.Frame;
            time += Time.Delta * (1 - MathF.Min(angle, 170) / 180);
        }
    }
}
