namespace Mobbi.HomeSweetHome;

/// <summary>Base class for the family members. The player cannot drag them off the screen.</summary>
public class Tottle_HH : RoomTottle
{
    /// <summary>Makes the figure look only at another one for a number of seconds.</summary>
    public void FallInLove(Transform targetOfLove, float duration) => SetTemporaryObjectOfInterest(targetOfLove, duration, true);
}
