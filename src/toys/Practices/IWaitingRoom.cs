using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>Interface through which waiting figures and playthings use their waiting room.</summary>
public interface IWaitingRoom : ITimeOutController, IActiveSceneCheck
{
    WaitingPlaces Places { get; }

    Playroom Playroom { get; }

    /// <summary>Start of the free floor in front of the toys.</summary>
    Transform Aisle { get; }

    float PlayAudio(string id);

    /// <summary>Sends a family to the doctor if the doctor has called it.</summary>
    /// <param name="figure">Any figure of the family.</param>
    /// <returns>Whether the family of the figure has been sent in.</returns>
    bool SendIn(WaitingFigure figure);
}
