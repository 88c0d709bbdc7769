namespace Mobbi.UnderTheSea;

/// <summary>Null object that is used while no animal visits the photo scene.</summary>
public readonly struct NullCameo : ISnapHappyCameo
{
    public bool CanExit => true;

    public SnapHappySeaController.AnimalChoice Type => SnapHappySeaController.AnimalChoice.Invalid;

    public void Exit(SnapHappySeaController.Direction direction) { }

    public void Destroy() { }

    public void ForceExit() { }
}
