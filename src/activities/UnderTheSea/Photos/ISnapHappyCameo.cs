namespace Mobbi.UnderTheSea;

/// <summary>Visitor to the photo scene: an animal or a school of fish.</summary>
public interface ISnapHappyCameo
{
    /// <summary>Whether the visitor can leave. False while the player is interacting with it.</summary>
    bool CanExit { get; }

    SnapHappySeaController.AnimalChoice Type { get; }

    /// <summary>Makes the visitor swim off-screen on the given side, and then destroys it.</summary>
    void Exit(SnapHappySeaController.Direction direction);

    /// <summary>Destroys the visitor immediately.</summary>
    void Destroy();

    /// <summary>Makes the visitor leave as soon as possible, even if the player keeps interacting with it.</summary>
    void ForceExit();
}
