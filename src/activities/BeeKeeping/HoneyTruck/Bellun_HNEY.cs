namespace Mobbi.BeeKeeping;

/// <summary>Beekeeper. When the player taps honey jars on the shelf, she fetches them and loads them onto the truck one by one.</summary>
public sealed class Bellun_HNEY : SkittishTottle
{
    const float LiftSeconds = .45f;
    const float LiftHeight = .8f;

    // Interval at which the beekeeper checks for a free place on the truck, in seconds.
    const float RetrySeconds = .5f;

    const float ShelfEndX = -.1f;
    const float StoppingDistance = 2;

    public PropHoldPoint jarHoldPoint = null!;

    /// <summary>Spot beside the truck where the beekeeper stands to load jars.</summary>
    public Transform truck = null!;

    // Honey jars that the beekeeper still has to fetch, in the order in which the player tapped them.
    readonly List<Jar_HNEY> requestedJars = [];

    // Whether the beekeeper is bringing the jar in her hands to the truck. If false, she keeps the jar until the player taps the truck.
    bool wantsToLoad;

    public Jar_HNEY? Held => jarHoldPoint.Attached as Jar_HNEY;

    // Whether the beekeeper stands in front of the shelf and hides the jars on it.
    bool IsInFrontOfShelf => Transform.Position.X < ShelfEndX;

    static TruckMovement Truck => HNEY_SceneController.Instance.truck;

    bool HasWork => wantsToLoad && Held is not null || requestedJars.Count > 0;

    /// <summary>
    /// Asks the beekeeper to fetch a honey jar, after any others that she still has to fetch. Has no effect while she waits for the truck
    /// with a jar in her hands.
    /// </summary>
    public void GoGetTheJar(Jar_HNEY jar)
    {
        CancelDrag();
        bool isWaitingWithJar = !IsBusy && Held is not null;
        if (isWaitingWithJar || requestedJars.Contains(jar)) return;
        requestedJars.Add(jar);
        if (!IsBusy) StartTask(FetchAndLoadJars);
    }

    IEnumerator<Wait> FetchAndLoadJars(FigureTask task)
    {
        try
        {
            yield return task.WaitUntilReady();
            bool hasNothingToLoad = !wantsToLoad && requestedJars.Count == 0;
            if (hasNothingToLoad) yield return task.Seek(truck, stoppingDistance: StoppingDistance);
            while (HasWork)
            {
                if (Held is null) yield return Wait.For(FetchJar(task, TakeNextRequest()));
                else if (!Truck.CanBeLoaded || Truck.IsFull) yield break;
                else yield return Wait.For(CarryToTruck(task));
            }
        }
        finally
        {
            requestedJars.Clear();
            wantsToLoad = false;
        }
    }

    // Makes the beekeeper take a jar from the shelf. She gives up if the jar leaves the shelf in the meantime.
    IEnumerator<Wait> FetchJar(FigureTask task, Jar_HNEY jar)
    {
        if (!jar.IsOnShelf) yield break;
        yield return task.TurnTo(jar.Transform);
        yield return task.Seek(jar.Transform, cancelCondition: () => !jar.IsOnShelf);
        yield return task.WaitUntilReady();
        if (jar.IsOnShelf) PickUp(jar);
    }

    void PickUp(Jar_HNEY jar)
    {
        jar.Detach();
        jarHoldPoint.Attach(jar);
        wantsToLoad = true;
    }

    Jar_HNEY TakeNextRequest()
    {
        var jar = requestedJars[0];
        requestedJars.RemoveAt(0);
        return jar;
    }

    IEnumerator<Wait> CarryToTruck(FigureTask task)
    {
        yield return task.TurnTo(truck);
        yield return task.Seek(truck, stoppingDistance: StoppingDistance);
        yield return task.WaitUntilReady();
        // The player may have filled the truck in the meantime, in which case the beekeeper waits for the next truck.
        while (Truck.attachPointManager.OpenPoint is null) yield return Wait.Seconds(RetrySeconds);
        LiftOntoTruck();
    }

    void LiftOntoTruck()
    {
        if (Held is not { } jar || Truck.attachPointManager.OpenPoint is not { } attachPoint) return;
        jarHoldPoint.Detach(jar);
        jar.HopOnto(attachPoint, LiftSeconds, LiftHeight);
    }

    /// <summary>Makes the beekeeper load the jar in her hands onto the truck. Has no effect if her hands are empty.</summary>
    public void DropTheJar()
    {
        if (Held is null) return;
        wantsToLoad = true;
        if (IsBusy) return;
        CancelDrag();
        StartTask(FetchAndLoadJars);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool shouldReturnToTruck = IsIdle && !IsBusy && !IsDragging && IsInFrontOfShelf;
        // Without a jar to load, the task only makes the beekeeper leave the shelf.
        if (shouldReturnToTruck) StartTask(FetchAndLoadJars);
    }

    /// <summary>Responds to a tap. Also rattles the jar in the beekeeper's hands, because she cannot wave while she holds one.</summary>
    protected override void HandleTap()
    {
        base.HandleTap();
        Held?.PlayRattle();
    }
}
