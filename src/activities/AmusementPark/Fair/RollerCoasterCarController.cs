namespace Mobbi.AmusementPark;

/// <summary>Sends all roller coaster cars along the track in quick succession, at random intervals.</summary>
sealed class RollerCoasterCarController : Component
{
    public RollerCoasterPathFollower[] cars = [];

    /// <summary>Delay between the starts of consecutive cars, in seconds.</summary>
    public float delayBetweenCars = .15f;

    /// <summary>Duration of a car's ride along the track, in seconds.</summary>
    public float rideDuration = 1.5f;

    int completedCars;

    protected override void OnStarted()
    {
        foreach (var car in cars)
        {
            car.SetVisible(false);
            car.OnComplete += HandleCarComplete;
        }
        StartCars();
    }

    void StartCars() => RunCoroutine(SendCars());

    IEnumerator<Wait> SendCars()
    {
        yield return Wait.Seconds(GameRandom.Range(5, 15f));
        foreach (var car in cars)
        {
            car.SetVisible(true);
            car.FollowTrack(rideDuration);
            yield return Wait.Seconds(delayBetweenCars);
        }
    }

    void HandleCarComplete(RollerCoasterPathFollower car)
    {
        car.SetVisible(false);
        completedCars++;
        if (completedCars < cars.Length) return;
        completedCars = 0;
        StartCars();
    }
}
