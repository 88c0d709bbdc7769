namespace Mobbi.HomeSweetHome;

/// <summary>Base class for the family members in the family home play set. The player cannot drag them off the screen.</summary>
public class Tottle_HH : RoomTottle
{
    /// <summary>Makes the figure look at a target, and ignore all other look targets in the meantime.</summary>
    /// <param name="duration">Time for which the figure looks at the target, in seconds.</param>
    public void FallInLove(Transform targetOfLove, float duration) =>
        SetTemporaryObjectOfInterest(targetOfLove, duration, overrideCurrent: true);
}
