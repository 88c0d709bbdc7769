namespace Mobbi.UnderTheSea;

/// <summary>Component for the cannon of the shipwreck. A press fires it and shakes the ship, like a press on the hull.</summary>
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
