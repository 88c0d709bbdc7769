using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>
/// Garage door of the fire station. During an alarm, it bangs until the player opens it. The opening door knocks over figures that stand
/// too close.
/// </summary>
sealed class WakeUpFireStationDoor : AbstractTappable, ITriggerEnter
{
    const float RotateDuration = .5f;
    const float BangSeconds = 2;

    static readonly Vector3 openAngles = new(-90, 0, 0);
    static readonly Vector3 bangAngles = new(-45, 0, 0);

    /// <summary>Panel of the garage door, which rotates around its upper edge.</summary>
    public Transform door = null!;

    Tweener? swing;
    Tweener? bang;
    Coroutine? banging;
    Coroutine? closing;

    public bool IsOpen { get; private set; }

    public bool IsOpening { get; private set; }

    bool IsRotating => swing is { IsAlive: true };

    public void Open()
    {
        Firehouse.PlayAudio(AudioId.FireStationDoorOpen);
        Swing(openAngles, Ease.OutBack, () =>
        {
            IsOpen = true;
            IsOpening = false;
        });
        IsOpening = true;
    }

    public void Close()
    {
        Firehouse.PlayAudio(AudioId.FireStationDoorClose);
        Swing(Vector3.Zero, Ease.OutBounce, onComplete: null);
    }

    public void HandleMayhem()
    {
        closing?.Stop();
        if (!IsOpen && !IsRotating) banging = RunCoroutine(Bang());
    }

    /// <summary>Closes the garage door when the fire engine is no longer below it. Called when an alarm ends.</summary>
    public void HandleCalm()
    {
        banging?.Stop();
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

    void Swing(Vector3 targetAngles, Ease ease, Action? onComplete)
    {
        banging?.Stop();
        bang?.Kill();
        swing?.Kill();
        IsOpening = false;
        IsOpen = false;
        swing = door.RotateLocalTo(targetAngles, RotateDuration).WithEase(ease).WhenDone(onComplete);
    }

    IEnumerator<Wait> Bang()
    {
        while (true)
        {
            bang = door.PunchRotation(bangAngles, BangSeconds, vibrato: 5, elasticity: 0);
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
