namespace Mobbi.HomeSweetHome;

/// <summary>Base class for family members, whom the player cannot drag off the screen.</summary>
public class Tottle_HH : RoomTottle
{
    /// <summary>Makes the figure look at a target for a duration in seconds, and ignore all other look targets.</summary>
    public void FallInLove(Transform targetOfLove, float duration) =>
        SetTemporaryObjectOfInterest(targetOfLove, duration, overrideCurrent: true);
}
