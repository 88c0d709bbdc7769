namespace Mobbi.RescueAdventure;

/// <summary>State of the fire engine. It also controls the road, the police bike and the progress bar.</summary>
public enum TruckState
{
    /// <summary>The fire engine has not entered the screen yet.</summary>
    NotArrived,

    Entering,
    Parked,
    Driving,

    /// <summary>The fire engine rolls to a stop, because the player has not tapped it for a while.</summary>
    Coasting,

    /// <summary>The fire engine has been stopped by a press on its wheels.</summary>
    Braked,

    /// <summary>The fire engine approaches the finish.</summary>
    Finishing,

    Celebrating,
}
