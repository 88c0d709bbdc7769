namespace Mobbi.HomeSweetHome;

/// <summary>Base class for the family members in the family home play set. The player cannot drag them off-screen.</summary>
public class Tottle_HH : RoomTottle
{
    /// <summary>Makes the figure gaze at a target and ignore all other look targets.</summary>
    /// <param name="duration">Duration of the gaze, in seconds.</param>
    public void FallInLove(Transform targetOfLove, float duration) =>
        SetTemporaryObjectOfInterest(targetOfLove, duration, overrideCurrent: true);
}
