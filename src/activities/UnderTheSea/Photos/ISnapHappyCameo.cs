namespace Mobbi.UnderTheSea;

/// <summary>Implemented by animals and schools of fish that visit the photo scene.</summary>
public interface ISnapHappyCameo
{
    /// <summary>Whether the visitor can leave. False while the player interacts with it.</summary>
    bool CanExit { get; }

    SnapHappySeaController.AnimalChoice Type { get; }

    /// <summary>Makes the visitor swim out of view on the given side and then destroy itself.</summary>
    void Exit(SnapHappySeaController.Direction direction);

    /// <summary>Destroys the visiting animal immediately.</summary>
    void Destroy();

    /// <summary>Makes the visitor leave at the next opportunity, even if the player continues to interact with it.</summary>
    void ForceExit();
}
