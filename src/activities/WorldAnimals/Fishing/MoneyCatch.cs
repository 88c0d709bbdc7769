namespace Mobbi.WorldAnimals;

/// <summary>
/// Catch that pleases the fisherman as soon as it bites, and makes a sound once it is out of the water, such as jingling coins.
/// </summary>
public sealed class MoneyCatch : Catch
{
    public SoundClip moneyClip = null!;

    internal override void HandleBite() => Boat.fisherman.FaceChangePleased();

    public override void AttachToHook()
    {
        base.AttachToHook();
        After(2, () => aSource.PlayOneShot(moneyClip));
    }
}
