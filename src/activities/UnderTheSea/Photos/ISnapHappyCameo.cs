namespace Mobbi.UnderTheSea;

/// <summary>A visitor who comes to be photographed.</summary>
public interface ISnapHappyCameo
{
    /// <summary>False while the child is busy with it.</summary>
    bool CanExit { get; }

    SnapHappySeaController.AnimalChoice Type { get; }

    /// <summary>Swims off to that side, and then removes itself.</summary>
    void Exit(SnapHappySeaController.Direction direction);

    /// <summary>Removes itself at once.</summary>
    void Destroy();

    /// <summary>From now on, play no longer keeps it here.</summary>
    void ForceExit();
}
