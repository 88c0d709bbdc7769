namespace Mobbi.DoctorDoctor;

/// <summary>Pug that wanders through the garden, sometimes looks in at a window, and hides again.</summary>
sealed class DDLostSnuffet : MobbiTottle
{
    public Transform[] windowSpots = [];
    public Transform[] hidingSpots = [];

    protected override void OnStarted()
    {
        base.OnStarted();
        Transform.Position = Chance.Pick(hidingSpots).Position;
        WanderWhenReady();
    }

    void WanderWhenReady() => After(Chance.Range(15, 30f), WanderAround);

    void WanderAround() => WhenIdle(() => Wander(Chance.Range(10, 20f), doOnComplete: SeekWindowOrHide));

    void SeekWindowOrHide() => WhenIdle(Chance.Happens(.5f) ? SeekWindow : Hide);

    void SeekWindow() => Seek(Chance.Pick(windowSpots), .25f, doOnComplete: () => WhenIdle(TurnToRoom));

    void TurnToRoom() => TurnTo(Camera.For(this).Transform, LookIn);

    void LookIn()
    {
        WhenIdle(HandleTap);
        After(Chance.Range(3, 5f), WanderAround);
    }

    void Hide() => Seek(Chance.Pick(hidingSpots), .1f, doOnComplete: WanderWhenReady);
}
