namespace Mobbi.OnTheRoad;

/// <summary>
/// Controller of the wild animals at the camp. While a camper plays the guitar, an animal comes to listen. It runs away when the music
/// stops or when it is touched.
/// </summary>
public sealed class StopForTheNightAnimalController : Component
{
    /// <summary>Distance past the screen edge at which animals spawn and despawn, in units.</summary>
    const float OffscreenMargin = 3;

    /// <summary>Minimum distance between a listening animal and the screen edge, in units.</summary>
    const float ScreenMargin = 1;

    /// <summary>Maximum distance from its exit point at which a fleeing animal despawns, in units.</summary>
    const float ExitRadius = .5f;

    /// <summary>Maximum horizontal distance at which a dragged camper bumps into an animal, in units.</summary>
    const float BumpDistance = .7f;

    /// <summary>Campers who can attract an animal with the guitar, and scare it off while being dragged.</summary>
    public List<StopForTheNightTottle> figs = [];

    public List<StopForTheNightAnimal> animals = [];

    /// <summary>Distance between a listening animal and the camper who plays the guitar, in units.</summary>
    public float listeningDistance = 1.7f;

    // Transform of the camper who plays the guitar, or null.
    Transform? guitarPlayer;

    // Point off the screen to which a fleeing animal runs.
    Transform exitPoint = null!;

    // Side from which the active animal has come, and to which it flees.
    Side homeSide;

    Coroutine? entrance;

    enum Side { Left, Right }

    /// <summary>Animal that is approaching, listening or fleeing, or null if there is none.</summary>
    public StopForTheNightAnimal? ActiveAnimal { get; private set; }

    protected override void OnCreated() => exitPoint = Object.AddChild("Exit point").Transform;

    protected override void OnStarted()
    {
        foreach (var camper in figs)
        {
            camper.OnGuitarStart += HandleGuitarStart;
            camper.OnGuitarStop += HandleGuitarStop;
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
        if (ActiveAnimal is not { HasCollided: false } animal) return;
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

    void EnterTheScene()
    {
        if (ActiveAnimal is not null || guitarPlayer is not { } player) return;
        homeSide = ChooseSide(player);
        var animal = GameRandom.Pick(animals);
        ActiveAnimal = animal;
        animal.Transform.Position = GetOffscreenPosition(homeSide);
        animal.Object.IsActive = true;
        animal.StartTask(task => ListenToGuitar(task, player));
    }

    /// <summary>
    /// Picks a random side from which an animal approaches a camper, and on which it stops to listen. If the listening position on that
    /// side would be off-screen, the other side is used.
    /// </summary>
    Side ChooseSide(Transform player)
    {
        var (side, otherSide) = GameRandom.Happens(.5f) ? (Side.Left, Side.Right) : (Side.Right, Side.Left);
        var listeningPosition = player.Position.Add(x: side == Side.Left ? -listeningDistance : listeningDistance);
        return Camera.GetCameraOf(this).IsInView(listeningPosition, ScreenMargin) ? side : otherSide;
    }

    Vector3 GetOffscreenPosition(Side side)
    {
        var camera = Camera.GetCameraOf(this);
        return side == Side.Left
            ? camera.GetLeftEdge(Transform.Position, OffscreenMargin)
            : camera.GetRightEdge(Transform.Position, OffscreenMargin);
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

    void HandleGuitarStop(StopForTheNightTottle camper)
    {
        StopForTheNightSceneController.Instance.ResetTimeout();
        guitarPlayer = null;
        entrance?.Stop();
        FleeTheScene();
    }

    void FleeTheScene()
    {
        if (ActiveAnimal is not { } animal) return;
        exitPoint.Position = GetOffscreenPosition(homeSide);
        animal.StartTask(Flee);
    }

    IEnumerator<Wait> Flee(FigureTask task)
    {
        yield return task.Seek(exitPoint, ExitRadius, doRun: true);
        task.Figure.Object.IsActive = false;
        ActiveAnimal = null;
        After(ref entrance, GameRandom.Range(8, 10f), EnterTheScene);
    }

    /// <summary>Hides all wild animals immediately.</summary>
    public void ResetAnimals()
    {
        entrance?.Stop();
        guitarPlayer = null;
        ActiveAnimal = null;
        foreach (var animal in animals)
        {
            if (animal.Object.IsActive) animal.ResetToIdle();
            animal.Transform.Position = Transform.Position;
            animal.Object.IsActive = false;
        }
    }
}
