namespace Mobbi.DoctorDoctor;

/// <summary>
/// Component for a pug that wanders through the garden behind the waiting room, sometimes looks in at a window, and hides again.
/// </summary>
sealed class DDLostSnuffet : MobbiTottle
{
    public Transform[] windowSpots = [];
    public Transform[] hidingSpots = [];

    protected override void OnStarted()
    {
        base.OnStarted();
        Transform.Position = GameRandom.Pick(hidingSpots).Position;
        WanderWhenReady();
    }

    void WanderWhenReady() => After(GameRandom.Range(15, 30f), WanderAround);

    void WanderAround() => WhenIdle(() => Wander(GameRandom.Range(10, 20f), doOnComplete: SeekWindowOrHide));

    void SeekWindowOrHide() => WhenIdle(GameRandom.Happens(.5f) ? SeekWindow : Hide);

    void SeekWindow() => Seek(GameRandom.Pick(windowSpots), stoppingDistance: .25f, doOnComplete: () => WhenIdle(TurnToRoom));

    void TurnToRoom() => TurnTo(Camera.GetCameraOf(this).Transform, LookIn);

    void LookIn()
    {
        WhenIdle(HandleTap);
        After(GameRandom.Range(3, 5f), WanderAround);
    }

    void Hide() => Seek(GameRandom.Pick(hidingSpots), stoppingDistance: .1f, doOnComplete: WanderWhenReady);
}
