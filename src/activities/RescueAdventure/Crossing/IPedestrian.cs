namespace Mobbi.RescueAdventure;

public enum PedestrianState { WalkingToStreet, Waiting, Crossing, Celebrating, WalkingAwayFromStreet }

/// <summary>Implemented by people and animals that want to cross the road.</summary>
public interface IPedestrian
{
    PedestrianState State { get; set; }

    /// <summary>
    /// Whether the pedestrian is celebrating on the far side of the road. During this time, touches on the pedestrian are ignored.
    /// </summary>
    bool IsCelebrating { get; }

    /// <summary>Makes the pedestrian celebrate on the far side of the road.</summary>
    /// <param name="thenWhat">Called after the celebration.</param>
    void Celebrate(Action thenWhat);
}
