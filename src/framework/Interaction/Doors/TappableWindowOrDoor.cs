namespace Mobbi;

/// <summary>A window, a door or a shutter that a tap opens. After a while it shuts again by itself.</summary>
public class TappableWindowOrDoor : AbstractTappable
{
    /// <summary>The part that swings. As the scene has it, it is shut.</summary>
    public Transform swingingTransform = null!;

    /// <summary>Its local angles when it is open.</summary>
    public Vector3 openRotation;

    /// <summary>Whether it shuts by itself.</summary>
    public bool doAudioClose = true;

    /// <summary>Seconds that it stays open.</summary>
    public float autoCloseTime = 5;

    public bool isOpen;

    Coroutine? closing;
    Vector3 closeRotation;

    /// <summary>It sets out to open.</summary>
    public event Action? OnOpen;

    /// <summary>It is open. Nobody hears this if a tap turned it back on its way.</summary>
    public event Action? OnFullyOpen;

    public event Action? OnClose;

    /// <inheritdoc cref="OnFullyOpen"/>
    public event Action? OnFullyClose;

    public void Open()
    {
        if (isOpen) return;
        isOpen = true;
        OnOpen?.Invoke();
        Swing(openRotation, Ease.OutBack, () =>
        {
            StayOpen();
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

    /// <summary>It stays open until somebody shuts it.</summary>
    public void KeepOpen() => closing?.Stop();

    /// <summary>Counts anew until it shuts by itself.</summary>
    public void StayOpen()
    {
        KeepOpen();
        if (isOpen && doAudioClose) closing = After(autoCloseTime, Close);
    }

    /// <summary>Seconds that it takes to swing that far.</summary>
    public virtual float GetDuration(Quaternion startRotation, Quaternion endRotation) => Hinge.SecondsBetween(startRotation, endRotation);

    protected override void OnCreated()
    {
        base.OnCreated();
        closeRotation = swingingTransform.LocalAngles;
    }

    protected override void HandleTap()
    {
        if (isOpen) Close();
        else Open();
    }

    // In the place of any swing that is under way.
    void Swing(Vector3 angles, Ease ease, Action done)
    {
        closing?.Stop();
        Tweening.Kill(swingingTransform);
        var (leaf, to) = (swingingTransform, Angle.Euler(angles));
        leaf.RotateLocalTo(to, GetDuration(leaf.LocalRotation, to)).Eased(ease).WhenDone(done);
    }
}
