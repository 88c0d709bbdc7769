using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Interface through which figures and toys access their waiting room.</summary>
public interface IWaitingRoom : ITimeOutController, IActiveSceneCheck
{
    WaitingPlaces Places { get; }

    Playroom Playroom { get; }

    /// <summary>Position of the aisle of the waiting room, where figures can walk in front of the toys.</summary>
    Transform Aisle { get; }

    float PlayAudio(string id);

    /// <summary>Sends the family of a figure to the doctor, provided that the doctor has called this family.</summary>
    /// <param name="figure">Any member of the family.</param>
    /// <returns>Whether the family has been sent to the doctor.</returns>
    bool TrySendToDoctor(WaitingFigure figure);
}
