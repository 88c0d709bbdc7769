namespace Mobbi.UnderTheSea;

/// <summary>Cannon of the shipwreck. Pressing it fires a shot, and shakes the ship as if the player had pressed the hull.</summary>
public sealed class Cannon : Component, IPointerDown, IPointerUp
{
    public PirateShip ship = null!;
    public ParticleSystem smoke = null!;
    public SoundClip shotClip = SeaSounds.Book.GetClip("cannon");

    public void OnPointerDown(PointerEvent pointer)
    {
        smoke.Play();
        ship.aSource.PlayOneShot(shotClip);
        ship.CannonPointerDown(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) => ship.OnPointerUp(pointer);
}
