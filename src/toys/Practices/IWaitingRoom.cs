using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Waiting room, as seen by its figures and playthings.</summary>
public interface IWaitingRoom : ITimeOutController, IActiveSceneCheck
{
    WaitingPlaces Places { get; }

    Playroom Playroom { get; }

    /// <summary>Position at which the free floor in front of the playroom's toys begins.</summary>
    Transform Aisle { get; }

    float PlayAudio(string id);

    /// <summary>Sends the family of a figure to the doctor, provided that the doctor has called this family.</summary>
    /// <param name="figure">Any member of the family.</param>
    /// <returns>Whether the family has been sent to the doctor.</returns>
    bool TrySendToDoctor(WaitingFigure figure);
}
