namespace Mobbi.WorldAnimals;

/// <summary>Tells the crocodile of a pond about every finger that splashes in it.</summary>
public sealed class PondSurface : Component, IPointerDown, IBackdrop
{
    public Crocodile crocodile = null!;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => crocodile.WaterSurfTapped();
}
