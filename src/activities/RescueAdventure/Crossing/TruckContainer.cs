namespace Mobbi.RescueAdventure;

/// <summary>The bed of a lorry. While that stands, a tap tips it, and it comes down by itself.</summary>
public sealed class TruckContainer : Component, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    /// <summary>Degrees, the seconds that it takes to get there, and until it comes back.⧉3</summary>
    const float TipAngle = -36.5f;
    const float TipTime = .7f;
    const float ResetTime = 4;

    public StopAndGoVehicle truckRef = null!;

    /// <summary>The joint that turns.</summary>
    public Transform bed = null!;

    /// <summary>What falls out.</summary>
    public ParticleSystem containerParticles = null!;

    public SoundSource aSource = null!;

    public SoundClip tipClip = null!;

    Coroutine? tipping;
    Coroutine? reset;
    bool isUp;

    // Whoever takes hold of it has the whole lorry.
    public void OnPointerDown(PointerEvent pointer) => truckRef.OnPointerDown(pointer);

    public void OnPointerUp(PointerEvent pointer) => truckRef.OnPointerUp(pointer);

    public void OnDrag(PointerEvent pointer) => truckRef.OnDrag(pointer);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (truckRef.CurrentSpeed != 0)
        {
            truckRef.OnPointerClick(pointer);
            return;
        }
        if (tipping is { IsRunning: true }) return;
        reset?.Stop();
        Tip(!isUp);
        if (isUp) After(ref reset, ResetTime, () => Tip(false));
    }

    protected override void OnDisabled()
    {
        isUp = false;
        Turn(0);
    }

    void Tip(bool up)
    {
        if (isUp == up) return;
        isUp = up;
        if (up)
        {
            aSource.PlayOneShot(tipClip);
            After(TipTime / 3, () => containerParticles.Play());
        }
        Over(ref tipping, TipTime, progress => Turn(TipAngle * (up ? progress : 1 - progress)));
    }

    void Turn(float angle) => bed.LocalAngles = new(angle, 0, 0);
}
