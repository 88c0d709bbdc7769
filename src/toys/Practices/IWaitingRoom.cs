using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Waiting room, as accessed by its figures and toys.</summary>
public interface IWaitingRoom : ITimeOutController, IActiveSceneCheck
{
    WaitingPlaces Places { get; }

    Playroom Playroom { get; }

    /// <summary>Position of the aisle where figures can walk past the toys, in front of them.</summary>
    Transform Aisle { get; }

    float PlayAudio(string id);

    /// <summary>Sends a figure's family to the doctor if the doctor has called this family.</summary>
    /// <param name="figure">Any member of the family.</param>
    /// <returns>Whether the family has been sent to the doctor.</returns>
    bool TrySendToDoctor(WaitingFigure figure);
}
