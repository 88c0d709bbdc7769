namespace Mobbi.RescueAdventure;

public enum PedestrianState { WalkingToStreet, Waiting, Crossing, Celebrating, WalkingAwayFromStreet }

/// <summary>A person or animal that wants to cross the road.</summary>
public interface IPedestrian
{
    PedestrianState State { get; set; }

    /// <summary>Whether the pedestrian celebrates on the far side. Touches are ignored then.</summary>
    bool IsCelebrating { get; }

    /// <summary>Shows the pedestrian's joy about having crossed.</summary>
    /// <param name="thenWhat">Called afterwards.</param>
    void Celebrate(Action thenWhat);
}
