namespace Mobbi.WorldAnimals;

/// <summary>Controls the kiss of the giraffes, with a heart rising between them and a camera close-up.</summary>
public sealed class KissingActivityController : Component
{
    public GiraffeAdult adultGiraffe = null!;
    public GiraffeCalf babyGiraffe = null!;

    /// <summary>Rising heart, whose animation plays when the object is activated.</summary>
    public SceneObject kissHeart = null!;

    public SoundClip kissAudioClip = null!;
    public SoundSource aSource = null!;

    /// <summary>Distance between the camera and the kissing giraffes during the close-up, in units.</summary>
    public float zoomCamDistance = 5;

    /// <summary>Duration of the close-up of the kissing giraffes, in seconds.</summary>
    public float zoomCamDuration = 3;

    /// <summary>Smoothing time of the camera's movement to the giraffes, in seconds.</summary>
    public float zoomCamSmoothTime = .7f;

    /// <summary>Smoothing time of the camera's return after the close-up, in seconds.</summary>
    public float zoomCamResetSmoothTime = 2;

    /// <summary>Position between the mouths of the giraffes, closer to the calf's mouth.</summary>
    Vector3 KissPosition => (adultGiraffe.mouthTransform!.Position + 2 * babyGiraffe.mouthTransform!.Position) / 3;

    /// <summary>Makes the giraffes look at each other when the player starts dragging the mother.</summary>
    public void AdultGiraffeBeginDrag()
    {
        babyGiraffe.ObjectOfInterest = adultGiraffe.HeadTransform;
        adultGiraffe.ObjectOfInterest = babyGiraffe.HeadTransform;
        babyGiraffe.ToIdle();
    }

    /// <summary>Makes the calf walk to its mother when the player has dropped her nearby.</summary>
    public void AdultGiraffeDropped() => babyGiraffe.GoKissMom();

    public void GiraffesKissKiss()
    {
        adultGiraffe.GiraffeKiss();
        babyGiraffe.GiraffeKiss();
        CameraEffects.Instance.AliveOrNull()?.ZoomFocus(KissPosition, zoomCamDistance, zoomCamDuration, zoomCamSmoothTime,
            zoomCamResetSmoothTime);
    }

    /// <summary>Shows the rising heart once both giraffes are kissing. Called by each giraffe when it starts to kiss.</summary>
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
