namespace Mobbi.AmusementPark;

/// <summary>Sends the cars of the roller coaster over the loop, one after the other, again and again.</summary>
sealed class RollerCoasterCarController : Component
{
    public RollerCoasterPathFollower[] cars = [];

    /// <summary>Seconds.⧉2</summary>
    public float delayBetweenCars = .15f;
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

    void StartCars() => Run(SendCars());

    IEnumerator<Wait> SendCars()
    {
        yield return Wait.Seconds(Chance.Range(5, 15f));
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
        if (++completedCars < cars.Length) return;
        completedCars = 0;
        StartCars();
    }
}
