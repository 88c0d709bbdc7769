namespace Mobbi.RescueAdventure;

/// <summary>State of the fire engine. The road, the police bike and the progress bar also depend on it.</summary>
public enum TruckState
{
    /// <summary>Off-screen, before its first entrance.</summary>
    NotArrived,

    Entering,
    Parked,
    Driving,

    /// <summary>Rolling to a stop, because the player has not tapped for a while.</summary>
    Coasting,

    /// <summary>Stopped by the player, who has pressed a wheel.</summary>
    Braked,

    /// <summary>Approaching the finish.</summary>
    Finishing,

    Celebrating,
}
