namespace Mobbi.RescueAdventure;

/// <summary>Tipping bed of a lorry. Tapping it while the lorry is stationary tips out the sand. It lowers again after a while.</summary>
public sealed class TruckContainer : Component, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    /// <summary>Rotation of the lorry's tipped bed, in degrees.</summary>
    const float TipAngle = -36.5f;

    /// <summary>Time that the lorry's bed takes to tip or to lower, in seconds.</summary>
    const float TipTime = .7f;

    /// <summary>How long the lorry's bed stays tipped, in seconds.</summary>
    const float RaisedTime = 4;

    public StopAndGoVehicle truckRef = null!;

    /// <summary>Pivot of the lorry's bed.</summary>
    public Transform bed = null!;

    /// <summary>Particle system of the sand pouring out of the lorry's bed.</summary>
    public ParticleSystem containerParticles = null!;

    public SoundSource aSource = null!;

    public SoundClip tipClip = null!;

    Coroutine? tipping;
    Coroutine? lowering;
    bool isRaised;

    // Forwards the press to the lorry, so that the player can also drag the lorry by its bed.
    public void OnPointerDown(PointerEvent pointer) => truckRef.OnPointerDown(pointer);

    public void OnPointerUp(PointerEvent pointer) => truckRef.OnPointerUp(pointer);

    public void OnDrag(PointerEvent pointer) => truckRef.OnDrag(pointer);

    public void OnPointerClick(PointerEvent pointer)
    {
        // In moving traffic, the lorry only stands still because the player has held it back.
        bool isWaiting = truckRef.CurrentSpeed == 0 && !StopAndGoController.Instance.IsTrafficMoving;
        if (!isWaiting)
        {
            truckRef.OnPointerClick(pointer);
            return;
        }
        if (tipping is { IsRunning: true }) return;
        lowering?.Stop();
        SetRaised(!isRaised);
        if (isRaised) After(ref lowering, RaisedTime, () => SetRaised(false));
    }

    protected override void OnDisabled()
    {
        isRaised = false;
        Turn(0);
    }

    void SetRaised(bool raised)
    {
        if (isRaised == raised) return;
        isRaised = raised;
        if (raised)
        {
            aSource.PlayOneShot(tipClip);
            After(TipTime / 3, () => containerParticles.Play());
        }
        Over(ref tipping, TipTime, progress => Turn(TipAngle * (raised ? progress : 1 - progress)));
    }

    void Turn(float angle) => bed.LocalEulerAngles = new(angle, 0, 0);
}
