namespace Mobbi.HomeSweetHome;

/// <summary>Somebody of the family, whom no finger takes out of the picture.</summary>
public class Tottle_HH : RoomTottle
{
    /// <summary>Has eyes for nobody else.</summary>
    public void FallInLove(Transform targetOfLove, float duration) => SetTemporaryObjectOfInterest(targetOfLove, duration, true);
}
