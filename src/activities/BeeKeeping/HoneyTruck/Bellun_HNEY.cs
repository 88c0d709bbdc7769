namespace Mobbi.BeeKeeping;

/// <summary>The beekeeper. She fetches jars from the shelf and lifts them onto the truck, one after the other.</summary>
public sealed class Bellun_HNEY : SkittishTottle
{
    const float LiftSeconds = .45f;
    const float LiftHeight = .8f;
    const float RetrySeconds = .5f;
    const float ShelfEndX = -.1f;
    const float StoppingDistance = 2;

    readonly List<Jar_HNEY> wanted = [];

    public PropHoldPoint jarHoldPoint = null!;

    /// <summary>Where she loads: she comes to two steps from it.</summary>
    public Transform truck = null!;

    /// <summary>She brings what she holds. Else she keeps it until somebody taps the truck.</summary>
    bool isLoading;

    public Jar_HNEY? Held => jarHoldPoint.Attached as Jar_HNEY;

    // Whoever stands there hides the jars.
    bool IsInFrontOfShelf => Transform.Position.X < ShelfEndX;

    static TruckMovement Truck => HNEY_SceneController.Instance.truck;

    /// <summary>Goes for a jar as soon as she has a hand free. With one in her hands that the truck has not taken yet, she stays.</summary>
    public void GoGetTheJar(Jar_HNEY jar)
    {
        CancelDrag();
        if (!IsBusy && Held is not null || wanted.Contains(jar)) return;
        wanted.Add(jar);
        if (!IsBusy) Do(Work);
    }

    /// <summary>Brings what she holds.</summary>
    public void DropTheJar()
    {
        if (Held is null) return;
        isLoading = true;
        if (IsBusy) return;
        CancelDrag();
        Do(Work);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsIdle && !IsBusy && !IsDragging && IsInFrontOfShelf) Do(Work);
    }

    /// <summary>She cannot wave with a jar in her hands.</summary>
    protected override void HandleTap()
    {
        base.HandleTap();
        Held?.Rattle();
    }

    IEnumerator<Wait> Work(FigureTask task)
    {
        try
        {
            yield return task.Idle();
            if (!isLoading && wanted.Count == 0) yield return task.Seek(truck, stoppingDistance: StoppingDistance);
            while (isLoading && Held is not null || wanted.Count > 0)
            {
                if (Held is null)
                {
                    var jar = wanted[0];
                    wanted.RemoveAt(0);
                    if (!jar.IsOnShelf) continue;
                    yield return task.TurnTo(jar.Transform);
                    yield return task.Seek(jar.Transform, cancelCondition: () => !jar.IsOnShelf);
                    yield return task.Idle();
                    if (!jar.IsOnShelf) continue;
                    jar.Detach();
                    jarHoldPoint.Attach(jar);
                    isLoading = true;
                }
                if (Truck.IsMoving || Truck.IsFull) yield break;
                yield return task.TurnTo(truck);
                yield return task.Seek(truck, stoppingDistance: StoppingDistance);
                yield return task.Idle();
                // Somebody may have filled it meanwhile: then this one is for the next truck.
                while (Truck.attachPointManager.OpenPoint is null) yield return Wait.Seconds(RetrySeconds);
                Lift();
            }
        }
        finally
        {
            wanted.Clear();
            isLoading = false;
        }
    }

    void Lift()
    {
        if (Held is not { } jar || Truck.attachPointManager.OpenPoint is not { } attachPoint) return;
        jarHoldPoint.Detach(jar);
        jar.HopOnto(attachPoint, LiftSeconds, LiftHeight);
    }
}
