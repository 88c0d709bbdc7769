namespace Mobbi.UnderTheSea;

/// <summary>The wreck's cannon: a finger on it fires it, and shakes the ship as one on the hull does.</summary>
public sealed class Cannon : Component, IPointerDown, IPointerUp
{
    public PirateShip ship = null!;
    public ParticleSystem smoke = null!;
    public SoundClip shotClip = SeaSounds.Book.Clip("cannon");

    public void OnPointerDown(PointerEvent finger)
    {
        smoke.Play();
        ship.aSource.PlayOneShot(shotClip);
        ship.CannonPointerDown(finger);
    }

    public void OnPointerUp(PointerEvent finger) => ship.OnPointerUp(finger);
}
