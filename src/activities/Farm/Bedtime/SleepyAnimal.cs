using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Sleepy animal in the bedtime scene. Walks in and thinks of a bed. Once the player has built it, the animal walks or is dragged there and
/// falls asleep.
/// </summary>
public sealed class SleepyAnimal : Animal
{
    /// <summary>Time that the animal takes to fall asleep in bed, in seconds.</summary>
    const float SettlingTime = 2.8f;

    static readonly TurnStyle slowTurn = new(MinAngle: -1, Delay: 0, Duration: 1);

    public BuildType animalBuildType;
    public Texture dreamSprite = null!;

    /// <summary>Id of the voice clip for the animal's yawn.</summary>
    public string animalYawn = "";

    /// <summary>Id of the voice clip for the animal settling down in bed.</summary>
    public string animalSettle = "";

    /// <summary>Id of the voice clip for the animal's snoring.</summary>
    public string animalSnore = "";

    /// <summary>Id of the sound for the animal's dream.</summary>
    public string dreamAudio = "";

    public Transform thoughtBubblePosition = null!;
    public SceneObject sleepingEffect = null!;

    /// <summary>Sideways offset of the curved path to the bed over normalised time (0 to 1), in units.</summary>
    public KeyframeCurve curveArc = new((0, 0), (.5f, 1.6f), (1, 0));

    /// <summary>
    /// Height of the jump into bed over normalised time (0 to 1), in units. It is low, because the animal jumps in under the roof.
    /// </summary>
    public KeyframeCurve jumpArc = new((0, 0), (.5f, .3f), (1, 0));

    public float dragDepth = -2;

    readonly CoveredBrick coveredBrick = new();
    bool isBuildRevealed;

    public enum BuildType { Null, Short, Tall }

    public bool IsInBed { get; private set; }

    static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    static TimeForBedBuildController Beds => Bedtime.buildController;

    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
        Bedtime.SubscribeToSounds(this.Require<AnimationEventHandler>());
    }

    public void SleepyWalk(Vector3 target, Action callback)
    {
        animator.SetBool("isSleepy", true);
        WalkTo(target, callback);
    }

    public void AtIdlePosition()
    {
        SetTemporaryObjectOfInterest(Bedtime.cameraRefPosition, timeOut: 3, overrideCurrent: true);
        Motions.TurnTo(Bedtime.cameraRefPosition.Position, SleepSignal, style: slowTurn);
        RequestBed();
    }

    void RequestBed()
    {
        if (isBuildRevealed) return;
        isBuildRevealed = true;
        Beds.CreateBuild(this);
    }

    void SleepSignal()
    {
        animator.SetTrigger("Yawn");
        Bedtime.PlayVO(animalYawn);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (IsInBed) Beds.ActiveBuild?.CloseDoor();
        else if (isBuildRevealed) RemindOfBed();
        else
        {
            RequestBed();
            Bedtime.PlayVO(animalYawn);
        }
    }

    void RemindOfBed()
    {
        Bedtime.thoughtBubble.ToggleVisabilty();
        if (IsBusy || currentWalkSpeed > 0) return;
        if (GameRandom.Happens(.2f)) Startle();
        else SleepSignal();
    }

    void Startle()
    {
        animator.SetTrigger("Startled");
        Bedtime.PlaySFX(AudioSFX.Character_Fart);
        OpenEyesBriefly();
    }

    internal void OpenEyesBriefly()
    {
        animator.SetBool("isSleepy", false);
        CallAfter(1.25f, () => animator.SetBool("isSleepy", true));
    }

    public bool IsDraggable() => isBuildRevealed && Beds.IsBuildReady() && !IsInBed;

    public override void OnBeginDrag(PointerEvent eventData)
    {
        coveredBrick.Grab(eventData);
        if (IsDraggable()) base.OnBeginDrag(eventData);
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        coveredBrick.Release();
        base.OnPointerUp(eventData);
    }

    public void ForcePointerUp()
    {
        if (touchEventData is { } pointer) OnPointerUp(pointer);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (Seat is not null) SetUpSleeping();
        else if (!isInAir) Land();
    }

    public override void Land()
    {
        if (!IsInBed) StartTask(_ => new PathToBed(this).WalkToBedCoroutine(turnsRoundFirst: false, arcMultiplier: .35f));
        base.Land();
    }

    /// <summary>Makes the animal walk to the finished bed, jump in and fall asleep.</summary>
    public void WalkToBed() => StartTask(_ => new PathToBed(this).WalkToBedCoroutine(turnsRoundFirst: true, arcMultiplier: 1));

    /// <summary>Makes the animal settle down in its bed and fall asleep.</summary>
    internal void SetUpSleeping()
    {
        IsInBed = true;
        Bedtime.view.SetDoorRenderCameraActive();
        Bedtime.PlayVO(animalSettle);
        animator.SetTrigger("GoingToSleep");
        After(SettlingTime, StartSnoring);
    }

    void StartSnoring()
    {
        CloseEyes();
        animator.SetBool("isAsleep", true);
        Bedtime.PlayVO(animalSnore);
        sleepingEffect.IsActive = true;
    }

    public void StopSnoring()
    {
        Bedtime.StopVO(animalSnore);
        sleepingEffect.IsActive = false;
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragDepth));

    public override bool CanLookAround() => !IsInBed;

    public override void OpenEyes()
    {
        if (!IsInBed) base.OpenEyes();
    }

    public override void BlinkEyes()
    {
        if (!IsInBed) base.BlinkEyes();
    }
}
