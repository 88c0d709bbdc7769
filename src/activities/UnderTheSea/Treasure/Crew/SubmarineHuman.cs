namespace Mobbi.UnderTheSea;

/// <summary>
/// Person who can travel in the submarine. On the pier, the person waves and gets impatient, and hops into the submarine when tapped.
/// </summary>
public sealed class SubmarineHuman : Human, SubmarinePassenger
{
    public float dragZPos = -2.21f;
    public SoundClip[] impatientClips = [];
    public PassengerBoarding boarding = null!;

    Coroutine? behaviour;
    bool isGreeting;

    public bool Interactable
    {
        get => field && !isGreeting && !boarding.IsHopping;
        set
        {
            field = value;
            this.Require<Collider>().IsEnabled = value;
            if (!value) touchEventData = null;
        }
    }

    public void DragAttachedToSubmarine() => behaviour?.Stop();

    public void ReleasedInSubmarine() => HappyReaction();

    public void DragDetachedFromSubmarine() { }

    public void DragAttachedToPier() { }

    public void ReleasedOnPier()
    {
        boarding.HandleReleasedOnPier();
        Restart(ref behaviour, BeImpatient());
    }

    public void DragDetachedFromPier() => behaviour?.Stop();

    public void GreetAndBoard()
    {
        if (Interactable) RunCoroutine(Greet());
    }

    public void HappyReaction() => boarding.PlayHappyReaction();

    public void SubmarineDived() => WaveOnce();

    /// <summary>Makes the person on the pier wave until the submarine is back. Called when all coins have been found.</summary>
    public void WaveToSubmarine() => Restart(ref behaviour, WaveRepeatedly());

    public void SubmarineDocked()
    {
        WaveOnce();
        Restart(ref behaviour, BeImpatient());
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragZPos));

    public override bool IsIdle() => base.IsIdle() || boarding.IsSwimming;

    public override bool CanLookAround() => boarding.IsCalm && base.CanLookAround();

    public override void OpenEyes() { }

    public override void SetRodeoSpeed(float mountedAnimalWalkSpeed) { }

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!Interactable) return;
        behaviour?.Stop();
        base.OnPointerDown(pointer);
    }

    public override void OnTap(PointerEvent pointer)
    {
        if (!Interactable) return;
        if (boarding.IsInSubmarine) WaveAt(Camera.GetCameraOf(this).Transform);
        else if (!isInAir) boarding.HopToSubmarine();
    }

    public override void Drop()
    {
        if (boarding.TryHopAfterDrop(SubmarineController.Instance.Transform, within: 3)) return;
        base.Drop();
        PlayOnce(boarding.ahhClip);
    }

    public override void Land() => boarding.PlaySplash();

    // Makes the person stop waiting impatiently and wave at the submarine.
    void WaveOnce()
    {
        behaviour?.Stop();
        WaveAt(SubmarineController.Instance.Transform);
    }

    IEnumerator<Wait> Greet()
    {
        isGreeting = true;
        yield return Wait.Seconds(.67f);
        WaveAt(Camera.GetCameraOf(this).Transform);
        yield return Wait.Seconds(1.33f);
        isGreeting = false;
        boarding.HopToSubmarine();
    }

    IEnumerator<Wait> WaveRepeatedly()
    {
        while (true)
        {
            WaveAt(SubmarineController.Instance.Transform);
            yield return Wait.Seconds(2.5f);
        }
    }

    IEnumerator<Wait> BeImpatient()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(6, 10f));
            if (GameRandom.Happens(.5f)) WaveAt(Camera.GetCameraOf(this).Transform);
            else ShowImpatience();
        }
    }

    void ShowImpatience()
    {
        animator.SetTrigger($"Impatient{GameRandom.Range(1, 4)}");
        PlayOnce(GameRandom.Pick(impatientClips));
    }
}
