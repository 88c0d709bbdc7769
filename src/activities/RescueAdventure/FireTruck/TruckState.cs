namespace Mobbi.RescueAdventure;

/// <summary>What the fire engine is about. The road, the bike and the progress bar go by it.</summary>
public enum TruckState
{
    /// <summary>It has not come yet.</summary>
    NotArrived,

    Entering,
    Parked,
    Driving,

    /// <summary>Nobody has tapped it for a while, and it rolls to a stop.</summary>
    Coasting,

    /// <summary>A finger on its wheels has stopped it.</summary>
    Braked,

    /// <summary>It drives up to the finish.</summary>
    Finishing,

    Celebrating,
}
