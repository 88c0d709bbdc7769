namespace Mobbi.WorldAnimals;

/// <summary>Component that notifies the crocodile of each tap on the water.</summary>
public sealed class PondSurface : Component, IPointerDown, IBackdrop
{
    public Crocodile crocodile = null!;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => crocodile.WaterSurfTapped();
}
