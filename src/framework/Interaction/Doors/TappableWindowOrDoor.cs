namespace Mobbi;

/// <summary>Window, door or shutter that opens when tapped, and closes automatically after a delay.</summary>
public class TappableWindowOrDoor : AbstractTappable
{
    /// <summary>Transform that rotates around the hinge of the window or door. Its initial rotation is the closed position.</summary>
    public Transform swingingTransform = null!;

    /// <summary>Local Euler angles of the open door, in degrees.</summary>
    public Vector3 openRotation;

    /// <summary>Whether the door closes automatically. The name is a misspelling of "auto close".</summary>
    public bool doAudioClose = true;

    /// <summary>Delay before the open door closes automatically, in seconds.</summary>
    public float autoCloseTime = 5;

    public bool isOpen;

    Coroutine? closeDelay;
    Vector3 closeRotation;

    /// <summary>Raised when the door starts to open.</summary>
    public event Action? OnOpen;

    /// <summary>Raised when the door is fully open. Not raised if the door is closed while it is still opening.</summary>
    public event Action? OnFullyOpen;

    public event Action? OnClose;

    /// <summary>Raised when the door is fully closed. Not raised if the door is opened while it is still closing.</summary>
    public event Action? OnFullyClose;

    protected override void OnCreated()
    {
        base.OnCreated();
        closeRotation = swingingTransform.LocalEulerAngles;
    }

    // Deactivating an open door stops its countdown, for example when the player leaves the scene.
    protected override void OnEnabled() => RestartAutoClose();

    protected override void HandleTap()
    {
        if (isOpen) Close();
        else Open();
    }

    public void Open()
    {
        if (isOpen) return;
        isOpen = true;
        OnOpen?.Invoke();
        Swing(openRotation, Ease.OutBack, () =>
        {
            RestartAutoClose();
            OnFullyOpen?.Invoke();
        });
    }

    public void Close()
    {
        if (!isOpen) return;
        isOpen = false;
        OnClose?.Invoke();
        Swing(closeRotation, Ease.OutBounce, () => OnFullyClose?.Invoke());
    }

    // Starts to rotate the door, and stops the previous rotation.
    void Swing(Vector3 angles, Ease ease, Action onComplete)
    {
        CancelAutoClose();
        Tweening.Kill(swingingTransform);
        var target = Angle.Euler(angles);
        float duration = GetDuration(swingingTransform.LocalRotation, target);
        swingingTransform.RotateLocalTo(target, duration).WithEase(ease).WhenDone(onComplete);
    }

    /// <summary>Returns how long the door takes to swing from one rotation to another, in seconds.</summary>
    public virtual float GetDuration(Quaternion startRotation, Quaternion endRotation) => Hinge.GetSwingSeconds(startRotation, endRotation);

    /// <summary>Restarts the countdown after which the open door closes automatically.</summary>
    public void RestartAutoClose()
    {
        CancelAutoClose();
        if (isOpen && doAudioClose) closeDelay = After(autoCloseTime, Close);
    }

    /// <summary>Keeps the door open by cancelling the countdown to its automatic closing.</summary>
    public void CancelAutoClose() => closeDelay?.Stop();
}
