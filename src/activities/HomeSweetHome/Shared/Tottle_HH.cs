namespace Mobbi.HomeSweetHome;

/// <summary>Base class for the family members of this play set. The player cannot drag them off the screen.</summary>
public class Tottle_HH : RoomTottle
{
    /// <summary>Makes the figure look at a target, and ignore all other look targets in the meantime.</summary>
    /// <param name="duration">In seconds.</param>
    public void FallInLove(Transform targetOfLove, float duration) =>
        SetTemporaryObjectOfInterest(targetOfLove, duration, overrideCurrent: true);
}
