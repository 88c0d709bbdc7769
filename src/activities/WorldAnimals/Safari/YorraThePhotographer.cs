namespace Mobbi.WorldAnimals;

/// <summary>
/// Photographer who walks into the scene and waves until the player touches her. Each tap makes her take a photo in a different pose.
/// </summary>
public sealed class YorraThePhotographer : Human
{
    const int PoseCount = 3;

    public PhotoEffect photoEffect = null!;
    public SoundClip screamAudioClip = null!;

    Coroutine? greeting;
    Vector3? walkInPosition;
    int lastPose = -1;

    Transform ViewCamera => Camera.GetCameraOf(this).Transform;

    /// <summary>
    /// Makes the photographer walk into the scene. When the player returns to the scene, she waves instead, unless she is riding an animal.
    /// </summary>
    public void InviteToPlay()
    {
        if (Object.IsActive)
        {
            bool isRiding = SnapPeg is { IsMountPegForHuman: true };
            if (!isRiding) WaveAt(ViewCamera);
            return;
        }
        walkInPosition ??= Transform.Position;
        Object.IsActive = true;
        Restart(ref greeting, WalkIn());
    }

    IEnumerator<Wait> WalkIn()
    {
        Vector3 start = ScreenRightPosition(Transform).Add(x: .5f);
        Vector3 end = walkInPosition!.Value;
        Transform.SetPose(start, GetSideRotation(-1));
        CurrentWalkSpeed = walkMaxSpeed;
        yield return Over(Vector3.Distance(start, end) / walkMaxSpeed, progress => Transform.Position = Vector3.Lerp(start, end, progress));
        CurrentWalkSpeed = 0;
        TurnToCamera();
        SetTemporaryObjectOfInterest(ViewCamera, timeOut: 3, overrideCurrent: true);
        yield return Wait.Seconds(2);
        WaveAt(ViewCamera);
        for (float pause = 10; ; pause += 2)
        {
            yield return Wait.Seconds(pause);
            WaveAt(ViewCamera);
        }
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (!isInAir) TakePhoto();
        EndGreeting();
    }

    public void TakePhoto()
    {
        int pose;
        do pose = GameRandom.Range(1, PoseCount + 1);
        while (pose == lastPose);
        lastPose = pose;
        SetTriggerBriefly($"TakePhoto{pose}", resetAfter: .1f);
        photoEffect.DoDelyedPictureEffect(.1f);
    }

    void EndGreeting()
    {
        if (greeting is not { IsRunning: true }) return;
        greeting.Stop();
        CurrentWalkSpeed = 0;
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        SavannaActivityController.Instance?.MakeOthersWatch(this);
        EndGreeting();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        SavannaActivityController.Instance?.MakeOthersLookAround(except: this);
        EndGreeting();
    }

    /// <summary>Plays the photographer's scream. Called when her fright animation begins.</summary>
    public void Scream() => PlayOnce(screamAudioClip);

    public override void FreakOut(Transform freakSourceTransform) => SetTriggerBriefly("Freak", resetAfter: .1f);

    // Does nothing, because the photographer's eyes are part of the face texture.
    public override void OpenEyes() { }

    public override void CloseEyes() { }
}
