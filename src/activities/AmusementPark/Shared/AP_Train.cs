namespace Mobbi.AmusementPark;

/// <summary>Background train that crosses the scene from time to time. Its passengers wave, and a tap makes it whistle.</summary>
sealed class AP_Train : AbstractTouchable
{
    const string EngineLoop = "sfx_ap_train_engine_loop";

    const float CrossingTime = 15;

    /// <summary>Distance beyond the edges of the screen at which the train appears and disappears, in units.</summary>
    const float OffscreenMargin = 10;

    const float EngineVolume = .2f;

    public AttachPoint conductorAttachPoint = null!;
    public AttachPoint passengerAttachPoint = null!;

    /// <summary>Chimney of the train, which squashes and stretches with each puff.</summary>
    public Transform smokeStack = null!;

    /// <summary>Parent of all visible parts of the train. Inactive while the train is away.</summary>
    public SceneObject trainView = null!;

    Coroutine? movement;
    Coroutine? nextDeparture;
    Coroutine? puffing;

    protected override void OnCreated()
    {
        base.OnCreated();
        touchInput.isDraggable = false;
        touchInput.isLongPressable = false;
        trainView.IsActive = false;
    }

    public void HandleSceneTransitionComplete() => AutoStartTimer();

    /// <summary>Hides the train until the player returns to the scene.</summary>
    public void HandleSceneTransitionAway()
    {
        nextDeparture?.Stop();
        movement?.Stop();
        puffing?.Stop();
        Sound.Stop(EngineLoop, Transform);
        trainView.IsActive = false;
    }

    /// <summary>Schedules the train's next crossing after a random delay.</summary>
    public void AutoStartTimer() => After(ref nextDeparture, GameRandom.Range(30, 45f), AutoStartTrain);

    public void AutoStartTrain() => Restart(ref movement, Cross());

    IEnumerator<Wait> Cross()
    {
        var camera = Camera.GetCameraOf(this);
        Restart(ref puffing, AnimatePuff());
        var start = camera.GetLeftEdge(Transform.Position, OffscreenMargin);
        var end = camera.GetRightEdge(Transform.Position, OffscreenMargin);
        Transform.Position = start;
        trainView.IsActive = true;
        bool hasWaved = false;
        float wavePoint = GameRandom.Range(.3f, .6f);
        if (!Sound.IsPlaying(EngineLoop)) Sound.Play(EngineLoop, Transform, EngineVolume);
        yield return Over(CrossingTime, progress =>
        {
            Transform.Position = Vector3.Lerp(start, end, progress);
            if (hasWaved || progress <= wavePoint) return;
            hasWaved = true;
            MakeRidersWave();
            Sound.Play("train_choo_choo", Transform, EngineVolume);
        });
        Sound.Stop(EngineLoop, Transform);
        trainView.IsActive = false;
        puffing?.Stop();
        AutoStartTimer();
    }

    IEnumerator<Wait> AnimatePuff()
    {
        const float SquashedHeight = .6f;
        const float StretchedHeight = 1.25f;
        while (true)
        {
            float start = smokeStack.LocalScale.Y;
            yield return Over(.1f, progress => SetChimneyHeight(float.Lerp(start, SquashedHeight, progress * progress)));
            yield return Over(.15f, progress => SetChimneyHeight(float.Lerp(SquashedHeight, StretchedHeight, progress * (2 - progress))));
        }
    }

    void SetChimneyHeight(float height) => smokeStack.LocalScale = new(1, height, 1);

    void MakeRidersWave()
    {
        (conductorAttachPoint.Attached as MobbiTottle)?.WaveAtCamera();
        (passengerAttachPoint.Attached as MobbiTottle)?.WaveAtCamera();
    }

    protected override void HandleTap()
    {
        Sound.RaiseEvent("train_whistle", Transform);
        MakeRidersWave();
    }
}
