namespace Mobbi.WinterHoliday;

/// <summary>
/// Elf with a camera in Santa's grotto. Each tap makes her take a photo: first of each kid in the queue, then of an unexpected character.
/// After a drag, she walks back to her place.
/// </summary>
public sealed class CameraElf : Human
{
    /// <summary>Number of poses for taking photos.</summary>
    const int PoseCount = 3;

    /// <summary>Interval between the elf's waves before her first photo, in seconds.</summary>
    const float FirstWavePause = 10;

    /// <summary>Interval between the elf's waves after she has returned to her place, in seconds.</summary>
    const float LaterWavePause = 8;

    public PhotoEffectImageSelection photoEffectSelection = null!;

    public Transform santaTransform = null!;

    /// <summary>Number of photos of unexpected characters, minus one.</summary>
    public int extraPhotos;

    Coroutine? photoSession;
    Coroutine? waving;
    Vector3 initPosition;
    int choiceCounter;
    int prevTakePhotoPose;

    protected override void OnStarted()
    {
        base.OnStarted();
        initPosition = Transform.Position + GetOffsetOnWideScreen();
        Transform.Position = initPosition;
        draggingPlane = GetDraggingPlane();
        Restart(ref waving, WavePeriodically(FirstWavePause));
    }

    // Returns the elf's offset from her place for the aspect ratio: on wide screens, she stands further to the side.
    Vector3 GetOffsetOnWideScreen()
    {
        const float NarrowAspect = 4 / 3f;
        const float WideAspect = 16 / 9f;
        float aspect = Camera.GetCameraOf(this).Aspect;
        float screenWideness = GeometryClasses.GetNormalizedProgressValue(aspect, NarrowAspect, WideAspect, clamp: true);
        return new(screenWideness, 0, 1.25f * screenWideness);
    }

    IEnumerator<Wait> WavePeriodically(float pauseSeconds)
    {
        while (true)
        {
            yield return Wait.Seconds(pauseSeconds);
            WaveAt(Camera.GetCameraOf(this).Transform);
        }
    }

    public override void OnTap(PointerEvent eventData)
    {
        StopTask();
        waving?.Stop();
        if (!IsInAir) TakePhoto();
    }

    public void TakePhoto()
    {
        RunCoroutine(TurnToCharacter(santaTransform, duration: .2f));
        ObjectOfInterest = santaTransform;
        SetTriggerBriefly($"TakePhoto{PickNextPose()}", resetAfter: .1f);
        photoEffectSelection.photoChoice = PickNextPhoto();
        photoEffectSelection.DoDelyedPictureEffect(.1f);
        Restart(ref photoSession, EndPhotoSession());
    }

    /// <summary>Picks a random photo-taking pose, different from the previous one. Returns its number, starting at 1.</summary>
    int PickNextPose()
    {
        int pose = prevTakePhotoPose;
        while (pose == prevTakePhotoPose) pose = GameRandom.Range(1, PoseCount + 1);
        prevTakePhotoPose = pose;
        return pose;
    }

    /// <summary>
    /// Returns the index of the next photo: the next kid in the queue or, after the last kid, a random unexpected character.
    /// </summary>
    int PickNextPhoto()
    {
        var queue = SantaQueueController.Instance.QueueingHumans;
        if (choiceCounter < queue.Count)
        {
            var kid = queue[choiceCounter];
            choiceCounter++;
            return kid.modelID;
        }
        choiceCounter = 0;
        return photoEffectSelection.numPhotos - 1 - GameRandom.Range(0, extraPhotos + 1);
    }

    // Coroutine in which the elf turns towards a character. If the character is behind her, she hops.
    IEnumerator<Wait> TurnToCharacter(Transform target, float duration)
    {
        var direction = (target.Position - Transform.Position).With(y: 0).Normalized();
        float side = direction.X >= 0 ? 1 : -1;
        float yaw = Transform.EulerAngles.Y.Wrapped(360);
        var from = Transform.Rotation;
        var to = Angle.LookRotation(direction + new Vector3(side, 0, 0));
        bool hasBackTurned = side > 0 ? yaw > 90 : yaw < 270;
        if (hasBackTurned)
        {
            SetTriggerBriefly("Jump", resetAfter: .15f);
            yield return Wait.Over(duration, progress => Transform.Rotation = Blend.Lerp(from, to, progress), asLongAs: IsStandingStill);
        }
        if (IsStandingStill()) Transform.Rotation = to;

        bool IsStandingStill() => CurrentWalkSpeed == 0 && !IsDragged;
    }

    IEnumerator<Wait> EndPhotoSession()
    {
        const float CheckInterval = .5f;
        const float LookSeconds = 2;
        do
        {
            yield return Wait.Seconds(CheckInterval);
        }
        while (PhotoCheck() > 0);
        SetTriggerBriefly("LookPhotos", resetAfter: .1f);
        choiceCounter = 0;
        yield return Wait.Seconds(LookSeconds);
        if (!IsDragged) ResumeInitPosition();
    }

    /// <summary>Returns the number of the elf's photos currently on screen.</summary>
    public int PhotoCheck() => photoEffectSelection.Transform.Children.Count(static picture => picture.Object.IsActive);

    public void ResumeInitPosition() => StartTask(ReturnToPlace);

    IEnumerator<Wait> ReturnToPlace(CharacterTask task)
    {
        yield return task.GoTo(initPosition);
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 2, overrideCurrent: true);
        TurnToCamera();
        Restart(ref waving, WavePeriodically(LaterWavePause));
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        if (!IsDragged) return;
        waving?.Stop();
        photoSession?.Stop();
        choiceCounter = 0;
        photoEffectSelection.ClearPictures();
        ObjectOfInterest = null;
        LookAround();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!IsInAir && SnapPeg is null) ResumeInitPosition();
    }

    public override void Land()
    {
        base.Land();
        RunCoroutine(WaitForIdleCoroutine(ResumeInitPosition));
    }

    public override void OpenEyes() { }
}
