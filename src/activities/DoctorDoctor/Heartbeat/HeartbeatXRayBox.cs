using static Mobbi.DoctorDoctor.HeartbeatSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// X-ray box, locked until the doctor has heard a swallowed toy. Its door closes behind a patient and shows the skeleton.
/// </summary>
sealed class HeartbeatXRayBox : Component
{
    public AttachPoint Point = null!;
    public Transform door = null!;

    /// <summary>Warning lamp on top of the X-ray box.</summary>
    public HeartbeatXRaySiren sirenLight = null!;

    public Vector3 doorOpenRotation;
    public Vector3 doorClosedRotation;
    public MobbiTouchInput touchInput = null!;
    public Animator anim = null!;
    public Texture adultSkeleton = null!;
    public Texture childSkeleton = null!;

    /// <summary>Renderer for the X-ray of the skeleton on the closed door.</summary>
    public SpriteRenderer doorRenderer = null!;

    /// <summary>Placeholder that reserves the attach point while the X-ray box is locked.</summary>
    readonly NullReservable nullReservable = new();

    public event Action<HeartbeatFig>? OnOccupied;
    public event Action<HeartbeatFig>? OnDeOccupied;
    public event Action? OnTap;

    /// <summary>Whether the X-ray box is unlocked.</summary>
    public bool IsActive => !Point.IsReservedFor(nullReservable);

    public bool IsOccupied => IsActive && !Point.IsAvailable;

    public void Restore()
    {
        Tweening.Kill(door);
        door.LocalEulerAngles = doorClosedRotation;
        RemoveXRay();
        BlockAttachPoint();
    }

    public void Activate()
    {
        sirenLight.TurnOn();
        Point.CancelReservationFor(nullReservable);
        OpenDoor();
    }

    public void Deactivate()
    {
        if (IsActive) CloseDoor();
        BlockAttachPoint();
    }

    public void OpenDoor()
    {
        RemoveXRay();
        SwingDoor(doorOpenRotation, Ease.OutBack, AudioId.DoorOpen);
    }

    public void FlashLights()
    {
        if (!IsActive) return;
        Room.PlayAudio("heartbeat_xray_lights");
        sirenLight.Flash();
    }

    public void SignalForAttention()
    {
        // A door that is opening or closing must reach its final angle first.
        Tweening.CompleteNow(door);
        Room.PlayAudio(AudioId.Prompt);
        door.PunchRotation(new(0, 15, 0), seconds: .75f, vibrato: 8);
        FlashLights();
    }

    protected override void OnCreated()
    {
        touchInput.AddTapHandler(_ => OnTap?.Invoke());
        Point.OnItemAttached += (item, _) =>
        {
            CloseDoor();
            OnOccupied?.Invoke((HeartbeatFig)item);
        };
        Point.OnItemDetached += (item, _) =>
        {
            OpenDoor();
            OnDeOccupied?.Invoke((HeartbeatFig)item);
        };
    }

    void BlockAttachPoint()
    {
        Point.ReserveFor(nullReservable);
        sirenLight.TurnOff();
    }

    void CloseDoor() => SwingDoor(doorClosedRotation, Ease.OutBounce, AudioId.DoorClose).WhenDone(ShowXRay);

    Tweener SwingDoor(Vector3 angles, Ease ease, string sound)
    {
        Tweening.Kill(door);
        Room.PlayAudio(sound);
        return door.RotateLocalTo(Angle.Euler(angles), seconds: .5f).WithEase(ease);
    }

    void ShowXRay()
    {
        if (Point.Attached is not HeartbeatFig { Ailment: not HeartbeatSceneController.Ailment.None } occupier) return;
        doorRenderer.Texture = DDPatientSelector.IsChild(occupier.CharacterID) ? childSkeleton : adultSkeleton;
        doorRenderer.IsEnabled = true;
        anim.SetBool("IsShowingXray", true);
    }

    void RemoveXRay()
    {
        doorRenderer.IsEnabled = false;
        anim.SetBool("IsShowingXray", false);
    }
}
