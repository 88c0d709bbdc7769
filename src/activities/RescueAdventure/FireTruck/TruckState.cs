namespace Mobbi.RescueAdventure;

/// <summary>States of the fire engine, which also control the road, the police bike and the progress bar.</summary>
public enum TruckState
{
    /// <summary>The fire engine has not entered the screen yet.</summary>
    NotArrived,

    Entering,
    Parked,
    Driving,

    /// <summary>The fire engine is rolling to a stop, because the player has not tapped it for a while.</summary>
    Coasting,

    /// <summary>The player has stopped the fire engine by pressing its wheels.</summary>
    Braked,

    /// <summary>The fire engine is approaching the finish.</summary>
    Finishing,

    Celebrating,
}
