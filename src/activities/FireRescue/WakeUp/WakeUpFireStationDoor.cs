using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>
/// Fire station garage door. Bangs during an alarm until the player opens it. The opening door knocks over figures standing too close.
/// </summary>
sealed class WakeUpFireStationDoor : AbstractTappable, ITriggerEnter
{
    const float RotateDuration = .5f;
    const float BangSeconds = 2;

    static readonly Vector3 openAngles = new(-90, 0, 0);
    static readonly Vector3 bangAngles = new(-45, 0, 0);

    /// <summary>Panel of the garage door, hinged at its top edge.</summary>
    public Transform door = null!;

    Tweener? swing;
    Tweener? bangTween;
    Coroutine? bangRoutine;
    Coroutine? closing;
    // Whether the door is open or opening.
    bool isRaised;

    public bool IsOpen => isRaised && !IsRotating;

    public bool IsOpening => isRaised && IsRotating;

    bool IsRotating => swing is { IsAlive: true };

    public void Open()
    {
        isRaised = true;
        Firehouse.PlayAudio(AudioId.FireStationDoorOpen);
        Swing(openAngles, Ease.OutBack);
    }

    public void Close()
    {
        isRaised = false;
        Firehouse.PlayAudio(AudioId.FireStationDoorClose);
        Swing(Vector3.Zero, Ease.OutBounce);
    }

    public void HandleMayhem()
    {
        closing?.Stop();
        if (!IsOpen && !IsRotating) bangRoutine = RunCoroutine(Bang());
    }

    /// <summary>Closes the garage door once the fire truck is clear of it. Called when the alarm ends.</summary>
    public void HandleCalm()
    {
        bangRoutine?.Stop();
        Restart(ref closing, CloseWhenFree());
    }

    public void OnTriggerEnter(Collider other)
    {
        if (IsOpening) other.Get<WakeUpFig>()?.HandleDoor();
    }

    protected override void HandleTap()
    {
        Firehouse.ResetTimeout();
        if (IsRotating || !Firehouse.CanCloseFireTruckDoor) return;
        if (IsOpen) Close();
        else Open();
    }

    void Swing(Vector3 targetAngles, Ease ease)
    {
        bangRoutine?.Stop();
        bangTween?.Kill();
        swing?.Kill();
        swing = door.RotateLocalTo(targetAngles, RotateDuration).WithEase(ease);
    }

    IEnumerator<Wait> Bang()
    {
        while (true)
        {
            bangTween = door.PunchRotation(bangAngles, BangSeconds, vibrato: 5, elasticity: 0);
            Firehouse.PlayAudio(AudioId.FireStationDoorClose);
            yield return Wait.Seconds(BangSeconds);
        }
    }

    IEnumerator<Wait> CloseWhenFree()
    {
        while (!Firehouse.CanCloseFireTruckDoor) yield return Wait.NextFrame;
        Close();
    }
}
