namespace Mobbi.OnTheRoad;

/// <summary>
/// Controller of the wild animals at the camp. While a camper plays the guitar, an animal comes to listen. The animal runs away when the
/// music stops, or when it is touched.
/// </summary>
public sealed class StopForTheNightAnimalController : Component
{
    /// <summary>Distance beyond the edge of the screen at which animals appear and disappear, in units.</summary>
    const float OffscreenMargin = 3;

    /// <summary>Minimum distance between a listening animal and the edge of the screen, in units.</summary>
    const float ScreenMargin = 1;

    /// <summary>Distance from its exit point within which a fleeing animal disappears, in units.</summary>
    const float ExitRadius = .5f;

    /// <summary>Horizontal distance within which a dragged camper collides with an animal, in units.</summary>
    const float BumpDistance = .7f;

    /// <summary>Campers who can attract an animal with the guitar, and scare it while they are dragged.</summary>
    public List<StopForTheNightTottle> figs = [];

    public List<StopForTheNightAnimal> animals = [];

    /// <summary>Distance between a listening animal and the camper who plays the guitar, in units.</summary>
    public float listeningDistance = 1.7f;

    // Transform of the camper who plays the guitar, or null.
    Transform? guitarPlayer;

    // Point off the screen to which a fleeing animal runs.
    Transform exitPoint = null!;

    StopForTheNightAnimal? activeAnimal;
    Coroutine? entrance;
    bool didAppearOnLeft;

    /// <summary>Animal that is approaching, listening or fleeing. Null if there is none.</summary>
    public StopForTheNightAnimal? ActiveAnimal => activeAnimal;

    /// <summary>Hides all wild animals immediately.</summary>
    public void ResetAnimals()
    {
        entrance?.Stop();
        guitarPlayer = null;
        activeAnimal = null;
        foreach (var animal in animals)
        {
            if (animal.Object.IsActive) animal.Rest();
            animal.Transform.Position = Transform.Position;
            animal.Object.IsActive = false;
        }
    }

    protected override void OnCreated() => exitPoint = Object.AddChild("Way out").Transform;

    protected override void OnStarted()
    {
        foreach (var fig in figs)
        {
            fig.OnGuitarStart += HandleGuitarStart;
            fig.OnGuitarStop += HandleGuitarStop;
        }
        foreach (var animal in animals)
        {
            animal.OnCollision += FleeTheScene;
            animal.OnDragEnd += (_, _) => FleeTheScene();
        }
    }

    // Checks whether a dragged camper collides with the animal. The dragged camper is closer to the camera, so only the screen positions
    // are compared.
    protected override void OnUpdate()
    {
        if (activeAnimal is not { HasCollided: false } animal) return;
        if (figs.Exists(camper => IsBumpedBy(camper, animal))) animal.HandleCollision();
    }

    static bool IsBumpedBy(StopForTheNightTottle camper, StopForTheNightAnimal animal) =>
        camper.IsDragging && MathF.Abs(camper.Transform.Position.X - animal.Transform.Position.X) < BumpDistance;

    void HandleGuitarStart(StopForTheNightTottle camper)
    {
        StopForTheNightSceneController.Instance.CancelTimeout();
        guitarPlayer = camper.Transform;
        After(ref entrance, GameRandom.Range(2, 5f), EnterTheScene);
    }

    void HandleGuitarStop(StopForTheNightTottle camper)
    {
        StopForTheNightSceneController.Instance.ResetTimeout();
        guitarPlayer = null;
        entrance?.Stop();
        FleeTheScene();
    }

    void EnterTheScene()
    {
        if (activeAnimal is not null || guitarPlayer is not { } player) return;
        didAppearOnLeft = ChooseSide(player);
        activeAnimal = GameRandom.Pick(animals);
        activeAnimal.Transform.Position = OffscreenPosition;
        activeAnimal.Object.IsActive = true;
        activeAnimal.Do(task => ListenToGuitar(task, player));
    }

    /// <summary>Selects the side of the screen from which an animal approaches a camper. Returns true for the left side.</summary>
    bool ChooseSide(Transform player)
    {
        // The animal approaches from the side on which it will stop. If its place there is off the screen, it approaches from the other
        // side.
        bool isLeft = GameRandom.Happens(.5f);
        var listeningPosition = player.Position.Add(x: isLeft ? -listeningDistance : listeningDistance);
        bool isPlaceVisible = Camera.GetCameraOf(this).IsInView(listeningPosition, ScreenMargin);
        return isPlaceVisible ? isLeft : !isLeft;
    }

    IEnumerator<Wait> ListenToGuitar(FigureTask task, Transform player)
    {
        yield return task.Seek(player, listeningDistance, cancelCondition: () => guitarPlayer is null);
        yield return task.TurnTo(player);
        while (guitarPlayer is not null)
        {
            yield return task.PlayGesture(task.Figure.Celebrate);
            yield return Wait.Seconds(GameRandom.Range(1, 2.5f));
        }
    }

    void FleeTheScene()
    {
        if (activeAnimal is not { } animal) return;
        exitPoint.Position = OffscreenPosition;
        animal.Do(Flee);
    }

    IEnumerator<Wait> Flee(FigureTask task)
    {
        yield return task.Seek(exitPoint, ExitRadius, doRun: true);
        task.Figure.Object.IsActive = false;
        activeAnimal = null;
        After(ref entrance, GameRandom.Range(8, 10f), EnterTheScene);
    }

    Vector3 OffscreenPosition
    {
        get
        {
            var camera = Camera.GetCameraOf(this);
            return didAppearOnLeft
                ? camera.GetLeftEdge(Transform.Position, OffscreenMargin)
                : camera.GetRightEdge(Transform.Position, OffscreenMargin);
        }
    }
}
