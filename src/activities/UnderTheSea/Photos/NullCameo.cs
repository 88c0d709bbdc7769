namespace Mobbi.UnderTheSea;

/// <summary>Null object for when nothing is visiting the photo scene.</summary>
public readonly struct NullCameo : ISnapHappyCameo
{
    public bool CanExit => true;

    public SnapHappySeaController.AnimalChoice Type => SnapHappySeaController.AnimalChoice.Invalid;

    public void Exit(SnapHappySeaController.Direction direction) { }

    public void Destroy() { }

    public void ForceExit() { }
}
