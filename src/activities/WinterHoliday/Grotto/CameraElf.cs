namespace Mobbi.WinterHoliday;

/// <summary>
/// Takes a photo with each tap: of one child of the line after the other, and then one that nobody expects. Carried away, she walks back
/// to her place.
/// </summary>
public sealed class CameraElf : Human
{
    const int PoseCount = 3;

    public PhotoEffectImageSelection photoEffectSelection = null!;

    public Transform santaTransform = null!;

    /// <summary>How many of the last pictures show no child, less one.</summary>
    public int extraPhotos;

    Coroutine? photoPhase;
    Coroutine? habit;
    Vector3 initPosition;
    int choiceCounter;
    int prevTakePhotoPose;

    /// <summary>How many pictures are on show.</summary>
    public int PhotoCheck() => photoEffectSelection.Transform.Children.Count(static picture => picture.Object.IsActive);

    public void ResumeInitPosition() => Do(GoBack);

    public void TakePhoto()
    {
        Run(TurnToCharacter(santaTransform, .2f));
        ObjectOfInterest = santaTransform;
        int pose = prevTakePhotoPose;
        while (pose == prevTakePhotoPose) pose = Chance.Range(1, PoseCount + 1);
        Trigger($"TakePhoto{pose}", .1f);
        prevTakePhotoPose = pose;
        var queue = SantaQueueController.Instance.QueueingHumans;
        if (choiceCounter < queue.Count) photoEffectSelection.photoChoice = queue[choiceCounter++].modelID;
        else
        {
            photoEffectSelection.photoChoice = photoEffectSelection.numPhotos - 1 - Chance.Range(0, extraPhotos + 1);
            choiceCounter = 0;
        }
        photoEffectSelection.DoDelyedPictureEffect(.1f);
        Restart(ref photoPhase, LookAtPhotosLater());
    }

    public override void OpenEyes() { }

    public override void OnTap(PointerEvent eventData)
    {
        StopTask();
        habit?.Stop();
        if (!IsInAir) TakePhoto();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        if (!IsDragged) return;
        photoPhase?.Stop();
        habit?.Stop();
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
        Run(WaitForIdleCoroutine(ResumeInitPosition));
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        // In a wide window she stands a little further out.
        float width = GeometryClasses.GetNormalizedProgressValue(Camera.For(this).Aspect, 4 / 3f, 16 / 9f, clamp: true);
        initPosition = Transform.Position + new Vector3(width, 0, 1.25f * width);
        Transform.Position = initPosition;
        draggingPlane = GetDraggingPlane();
        Restart(ref habit, WaveNowAndThen(10));
    }

    IEnumerator<Wait> WaveNowAndThen(float pause)
    {
        while (true)
        {
            yield return Wait.Seconds(pause);
            WaveAt(Camera.For(this).Transform);
        }
    }

    IEnumerator<Wait> LookAtPhotosLater()
    {
        do yield return Wait.Seconds(.5f);
        while (PhotoCheck() > 0);
        Trigger("LookPhotos", .1f);
        choiceCounter = 0;
        yield return Wait.Seconds(2);
        ResumeInitPosition();
    }

    IEnumerator<Wait> GoBack(CharacterTask task)
    {
        yield return task.GoTo(initPosition);
        SetTemporaryObjectOfInterest(Camera.For(this).Transform, 2, overrideCurrent: true);
        TurnToCamera();
        Restart(ref habit, WaveNowAndThen(8));
    }

    // With a hop if she has her back to him.
    IEnumerator<Wait> TurnToCharacter(Transform target, float duration)
    {
        var direction = (target.Position - Transform.Position).With(y: 0).Normalized();
        float side = direction.X >= 0 ? 1 : -1;
        float yaw = Transform.Angles.Y.Wrapped(360);
        var from = Transform.Rotation;
        var to = Angle.LookRotation(direction + new Vector3(side, 0, 0));
        bool Stands() => CurrentWalkSpeed == 0 && !IsDragged;
        if (side > 0 ? yaw > 90 : yaw < 270)
        {
            Trigger("Jump", .15f);
            yield return Wait.Over(duration, progress => Transform.Rotation = Blend.Lerp(from, to, progress), asLongAs: Stands);
        }
        if (Stands()) Transform.Rotation = to;
    }
}
