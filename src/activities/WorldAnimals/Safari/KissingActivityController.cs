namespace Mobbi.WorldAnimals;

/// <summary>Lets mother and calf kiss, and a heart rise between them.</summary>
public sealed class KissingActivityController : Component
{
    public GiraffeAdult adultGiraffe = null!;
    public GiraffeCalf babyGiraffe = null!;
    public SceneObject kissHeart = null!;
    public SoundClip kissAudioClip = null!;
    public SoundSource aSource = null!;

    /// <summary>How near the camera comes, for how long, and how softly.⧉4</summary>
    public float zoomCamDistance = 5;
    public float zoomCamDuration = 3;
    public float zoomCamSmoothTime = .7f;
    public float zoomCamResetSmoothTime = 2;

    /// <summary>A third of the way from the calf's mouth to its mother's.</summary>
    Vector3 KissPosition => (adultGiraffe.mouthTransform!.Position + 2 * babyGiraffe.mouthTransform!.Position) / 3;

    public void GiraffesKissKiss()
    {
        adultGiraffe.GiraffeKiss();
        babyGiraffe.GiraffeKiss();
        CameraEffects.Instance.OrNull()?.ZoomFocus(KissPosition, zoomCamDistance, zoomCamDuration, zoomCamSmoothTime,
            zoomCamResetSmoothTime);
    }

    /// <summary>Both ask for it; it rises once they both kiss.</summary>
    public void DoKissHeartAnimation()
    {
        if (!adultGiraffe.IsKissing || !babyGiraffe.IsKissing) return;
        kissHeart.IsActive = false;
        // Lower it would hide their faces.
        kissHeart.Transform.Position = KissPosition.Add(y: .45f);
        kissHeart.IsActive = true;
        aSource.PlayOneShot(kissAudioClip);
    }

    /// <summary>The calf comes to its mother.</summary>
    public void AdultGiraffeDropped() => babyGiraffe.GoKissMom();

    public void AdultGiraffeBeginDrag()
    {
        babyGiraffe.ObjectOfInterest = adultGiraffe.HeadTransform;
        adultGiraffe.ObjectOfInterest = babyGiraffe.HeadTransform;
        babyGiraffe.ToIdle();
    }
}
