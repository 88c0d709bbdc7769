namespace Mobbi.HomeSweetHome;

/// <summary>Somebody of the family.</summary>
public class Tottle_HH : SkittishTottle
{
    /// <summary>Has eyes for nobody else.</summary>
    public void FallInLove(Transform targetOfLove, float duration) => SetTemporaryObjectOfInterest(targetOfLove, duration, true);
}
