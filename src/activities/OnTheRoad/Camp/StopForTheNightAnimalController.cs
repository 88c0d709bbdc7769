namespace Mobbi.OnTheRoad;

/// <summary>While somebody plays the guitar, an animal comes out of the dark to listen. When the music stops, or at a touch, it runs
/// off.</summary>
public sealed class StopForTheNightAnimalController : Component
{
    const float OffscreenMargin = 3;
    const float ScreenMargin = 1;
    const float StoppingDistance = .5f;
    const float BumpDistance = .7f;

    public List<StopForTheNightTottle> figs = [];
    public List<StopForTheNightAnimal> animals = [];

    /// <summary>How near it comes to the music.</summary>
    public float listeningDistance = 1.7f;

    Transform? guitarPlayer;
    Transform exitPoint = null!;
    StopForTheNightAnimal? activeAnimal;
    Coroutine? entrance;
    bool didAppearOnLeft;

    public StopForTheNightAnimal? ActiveAnimal => activeAnimal;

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

    // Fingers lead campers nearer to the child than it stands, but in the picture they bump into it.
    protected override void OnUpdate()
    {
        if (activeAnimal is { HasCollided: false } animal && figs.Exists(fig => fig.IsDragging
            && MathF.Abs(fig.Transform.Position.X - animal.Transform.Position.X) < BumpDistance)) animal.HandleCollision();
    }

    void HandleGuitarStart(StopForTheNightTottle camper)
    {
        StopForTheNightSceneController.Instance.CancelTimeout();
        guitarPlayer = camper.Transform;
        After(ref entrance, Chance.Range(2, 5f), EnterTheScene);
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
        didAppearOnLeft = Chance.Happens(.5f);
        // It stays on its side of the music, where the picture may end.
        var position = player.Position.Add(x: didAppearOnLeft ? -listeningDistance : listeningDistance);
        if (!Camera.For(this).IsInView(position, ScreenMargin)) didAppearOnLeft = !didAppearOnLeft;
        activeAnimal = Chance.Pick(animals);
        activeAnimal.Transform.Position = OffscreenPosition;
        activeAnimal.Object.IsActive = true;
        activeAnimal.Do(task => Listen(task, player));
    }

    IEnumerator<Wait> Listen(FigureTask task, Transform player)
    {
        yield return task.Seek(player, listeningDistance, cancelCondition: () => guitarPlayer is null);
        yield return task.TurnTo(player);
        while (guitarPlayer is not null)
        {
            yield return task.Gesture(task.Figure.Celebrate);
            yield return Wait.Seconds(Chance.Range(1, 2.5f));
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
        yield return task.Seek(exitPoint, StoppingDistance, doRun: true);
        task.Figure.Object.IsActive = false;
        activeAnimal = null;
        After(ref entrance, Chance.Range(8, 10f), EnterTheScene);
    }

    Vector3 OffscreenPosition =>
        didAppearOnLeft ? Camera.For(this).LeftEdge(Transform.Position, OffscreenMargin) : Camera.For(this).RightEdge(Transform.Position,
        OffscreenMargin);
}
