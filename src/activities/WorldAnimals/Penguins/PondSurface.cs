namespace Mobbi.WorldAnimals;

/// <summary>Water surface of the penguins' pond. Notifies the crocodile of each tap on the water.</summary>
public sealed class PondSurface : Component, IPointerDown, IBackdrop
{
    public Crocodile crocodile = null!;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => crocodile.WaterSurfTapped();
}
