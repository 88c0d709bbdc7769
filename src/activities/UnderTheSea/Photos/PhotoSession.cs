namespace Mobbi.UnderTheSea;

/// <summary>
/// Makes the diver turn towards an animal, raise her camera and take a photo. She lowers the camera once the photos have disappeared from
/// the screen.
/// </summary>
sealed class PhotoSession(SnapHappyDiver diver, DiverSwimming swimming)
{
    const string RaisedCameraParameter = "TakingPhoto";

    readonly PhotoSeries photos = new(diver.photoEffectSelection);
    Coroutine? loweringCamera;
    bool isTurning;

    static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    Transform Transform => diver.Transform;

    /// <summary>Makes the diver lower her camera, and clears the photos from the screen.</summary>
    public void Cancel()
    {
        diver.animator.SetBool(RaisedCameraParameter, false);
        photos.Restart();
    }

    /// <summary>
    /// Coroutine that makes the diver turn towards a target and take a photo of it. Has no effect while she is already turning for a photo,
    /// so that rapid taps do not postpone it.
    /// </summary>
    public IEnumerator<Wait> TurnForPhoto(Transform target)
    {
        if (isTurning) yield break;
        var thisTurn = swimming.TurnGeneration.StartNew();
        var targetRotation = TurnStyle.GetThreeQuarterRotation(Transform.Position, target.Position);
        diver.animator.SetBool(RaisedCameraParameter, true);
        if (IsTurnedAwayFrom(target))
        {
            isTurning = true;
            try { yield return TurnTo(targetRotation); }
            finally { isTurning = false; }
        }
        if (diver.IsDragged || !thisTurn.IsCurrent) yield break;
        Transform.Rotation = targetRotation;
        diver.ObjectOfInterest = target.AliveOrNull();
        TakePhoto();
    }

    Wait TurnTo(Quaternion targetRotation)
    {
        const float TurnSeconds = .2f;
        var startRotation = Transform.Rotation;
        return diver.Over(TurnSeconds, progress => Transform.Rotation = Blend.Lerp(startRotation, targetRotation, progress));
    }

    bool IsTurnedAwayFrom(Transform target)
    {
        float yaw = Transform.EulerAngles.Y.Wrapped(360);
        bool isTargetOnRight = target.Position.X >= Transform.Position.X;
        return isTargetOnRight ? yaw > 90 : yaw < 270;
    }

    void TakePhoto()
    {
        string pose = $"PhotoPose{GameRandom.Range(1, 3)}";
        diver.animator.SetTrigger(pose);
        diver.ResetTrigger(pose, delay: .2f);
        photos.TakeNext(animal: Sea.ActiveAnimalChoice);
        diver.Restart(ref loweringCamera, LowerCameraAfterPhotos());
    }

    IEnumerator<Wait> LowerCameraAfterPhotos()
    {
        const float CheckInterval = .5f;
        yield return Wait.Seconds(CheckInterval);
        while (diver.PhotoCheck() > 0) yield return Wait.Seconds(CheckInterval);
        diver.animator.SetBool(RaisedCameraParameter, false);
        diver.TurnTo(Camera.GetCameraOf(diver).Transform);
    }
}
