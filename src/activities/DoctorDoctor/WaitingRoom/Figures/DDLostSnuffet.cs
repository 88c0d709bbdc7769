namespace Mobbi.DoctorDoctor;

/// <summary>Pug that wanders through the garden behind the waiting room, sometimes looks in at a window, and hides again.</summary>
sealed class DDLostSnuffet : MobbiTottle
{
    // Minimum and maximum duration of each behaviour, in seconds. The actual duration is random.
    static readonly (float Min, float Max) hidingTime = (15, 30);
    static readonly (float Min, float Max) wanderingTime = (10, 20);
    static readonly (float Min, float Max) lookingTime = (3, 5);

    public Transform[] windowSpots = [];
    public Transform[] hidingSpots = [];

    Coroutine? pause;

    protected override void OnStarted()
    {
        base.OnStarted();
        Transform.Position = GameRandom.Pick(hidingSpots).Position;
        WanderWhenReady();
    }

    /// <summary>Makes the pug return to a window, because the player may have dropped it behind the wall, out of reach.</summary>
    protected override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        After(ref pause, GetRandom(lookingTime), () => WhenIdle(SeekWindow));
    }

    static float GetRandom((float Min, float Max) range) => GameRandom.Range(range.Min, range.Max);

    void WanderWhenReady() => After(ref pause, GetRandom(hidingTime), WanderAround);

    void WanderAround() => WhenIdle(() => Wander(GetRandom(wanderingTime), doOnComplete: SeekWindowOrHide));

    void SeekWindowOrHide() => WhenIdle(GameRandom.Happens(.5f) ? SeekWindow : Hide);

    void SeekWindow() => Seek(GameRandom.Pick(windowSpots), stoppingDistance: .25f, doOnComplete: () => WhenIdle(TurnToRoom));

    void TurnToRoom() => TurnTo(Camera.GetCameraOf(this).Transform, LookInAndMoveOn);

    void LookInAndMoveOn()
    {
        WhenIdle(HandleTap);
        After(ref pause, GetRandom(lookingTime), WanderAround);
    }

    void Hide() => Seek(GameRandom.Pick(hidingSpots), stoppingDistance: .1f, doOnComplete: WanderWhenReady);
}
