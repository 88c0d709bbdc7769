namespace Mobbi.WorldAnimals;

/// <summary>Component that controls the kiss of the giraffes, during which a heart rises between them and the camera zooms in.</summary>
public sealed class KissingActivityController : Component
{
    public GiraffeAdult adultGiraffe = null!;
    public GiraffeCalf babyGiraffe = null!;

    /// <summary>Object of the rising heart, whose animation plays when it is activated.</summary>
    public SceneObject kissHeart = null!;

    public SoundClip kissAudioClip = null!;
    public SoundSource aSource = null!;

    /// <summary>Distance between the camera and the kissing giraffes during the close-up, in units.</summary>
    public float zoomCamDistance = 5;

    /// <summary>Duration of the close-up of the kissing giraffes, in seconds.</summary>
    public float zoomCamDuration = 3;

    /// <summary>Smoothing time for moving the camera to the giraffes, in seconds.</summary>
    public float zoomCamSmoothTime = .7f;

    /// <summary>Smoothing time for returning the camera after the close-up, in seconds.</summary>
    public float zoomCamResetSmoothTime = 2;

    /// <summary>Position between the mouths of the giraffes, closer to the calf's mouth.</summary>
    Vector3 KissPosition => (adultGiraffe.mouthTransform!.Position + 2 * babyGiraffe.mouthTransform!.Position) / 3;

    /// <summary>Makes the giraffes look at each other. Called when the player starts to drag the mother.</summary>
    public void AdultGiraffeBeginDrag()
    {
        babyGiraffe.ObjectOfInterest = adultGiraffe.HeadTransform;
        adultGiraffe.ObjectOfInterest = babyGiraffe.HeadTransform;
        babyGiraffe.ToIdle();
    }

    /// <summary>Makes the calf walk to its mother. Called when the player has dropped the mother nearby.</summary>
    public void AdultGiraffeDropped() => babyGiraffe.GoKissMom();

    public void GiraffesKissKiss()
    {
        adultGiraffe.GiraffeKiss();
        babyGiraffe.GiraffeKiss();
        CameraEffects.Instance.AliveOrNull()?.ZoomFocus(KissPosition, zoomCamDistance, zoomCamDuration, zoomCamSmoothTime,
            zoomCamResetSmoothTime);
    }

    /// <summary>Shows the rising heart when both giraffes kiss. Called by each giraffe when it starts to kiss.</summary>
    public void DoKissHeartAnimation()
    {
        if (!adultGiraffe.IsKissing || !babyGiraffe.IsKissing) return;
        kissHeart.IsActive = false;
        // The heart is high enough not to cover the faces.
        kissHeart.Transform.Position = KissPosition.Add(y: .45f);
        kissHeart.IsActive = true;
        aSource.PlayOneShot(kissAudioClip);
    }
}
