namespace Mobbi.RescueAdventure;

public enum PedestrianState { WalkingToStreet, Waiting, Crossing, Celebrating, WalkingAwayFromStreet }

/// <summary>Whoever wants to cross: people and animals.</summary>
public interface IPedestrian
{
    PedestrianState State { get; set; }

    /// <summary>Not to be disturbed.</summary>
    bool IsCelebrating { get; }

    /// <summary>Is glad to be over there.</summary>
    void Celebrate(Action thenWhat);
}
