namespace Mobbi.RescueAdventure;

public enum PedestrianState { WalkingToStreet, Waiting, Crossing, Celebrating, WalkingAwayFromStreet }

/// <summary>Person or animal that crosses the road.</summary>
public interface IPedestrian
{
    PedestrianState State { get; set; }

    /// <summary>Whether the pedestrian is celebrating after crossing the road. Touches are ignored during this time.</summary>
    bool IsCelebrating { get; }

    /// <summary>Makes the pedestrian celebrate after crossing the road.</summary>
    /// <param name="thenWhat">Called when the celebration is over.</param>
    void Celebrate(Action thenWhat);
}
