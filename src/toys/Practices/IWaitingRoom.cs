using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>What those who wait, and their playthings, ask of their room.</summary>
public interface IWaitingRoom : ITimeOutController, IActiveSceneCheck
{
    WaitingPlaces Places { get; }

    Playroom Playroom { get; }

    /// <summary>Where the free floor before the toys begins.</summary>
    Transform Aisle { get; }

    float PlayAudio(string id);

    /// <summary>Lets the family go in, if it has been called and this is one of it.</summary>
    bool SendIn(WaitingFigure figure);
}
