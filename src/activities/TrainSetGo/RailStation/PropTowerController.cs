using Mobbi.AttachPoints;
using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The tower of luggage. A passenger brings it and it stands there swaying, until the <see cref="LuggageCrew"/> has thrown all of it into
/// the train; then the passenger goes for the next.
/// </summary>
public class PropTowerController : Component
{
    // Degrees: how the lowest piece stands on the platform, and how much further each is turned than the one below.
    const float GroundYaw = 215;
    const float TowerYaw = 5;

    // Forth and back, and from side to side: degrees at most, and rounds a second.
    const float NodAngle = 20;
    const float LeanAngle = 18;
    const float NodFrequency = .26f;
    const float LeanFrequency = .14f;

    const float HopSeconds = .4f;
    const float HopDelay = .05f;
    const float DropHeight = 2;
    const float DropSeconds = .4f;
    const float ArrivalDistance = .5f;

    // Seconds for which the load shows in the passenger's face.
    const float StrainedSeconds = 4;

    /// <summary>Switched off; a tower is made of their copies, in this order from any of them on.</summary>
    public List<WobblingTowerProp> propPrefabs = [];

    /// <summary>One round of swaying, from 0 to 1.</summary>
    public KeyCurve wobbleCurve = null!;

    /// <summary>Where the passenger picks a tower up, and where it is set down.⧉2</summary>
    public Transform spawnPoint = null!;
    public Transform dropPoint = null!;

    /// <summary>Where the passenger comes from if nobody sees it, and how far it carries the tower.⧉2</summary>
    public Transform tottleStartPoint = null!;
    public Transform tottleTargetPoint = null!;

    /// <summary>Where the worker comes from if nobody sees it, and where it waits.⧉2</summary>
    public Transform workerStartPoint = null!;
    public Transform workerTargetPoint = null!;

    public TSG_Tottle worker = null!;
    public TSG_Tottle passenger = null!;

    /// <summary>Sparkles where a piece lands.</summary>
    public ParticleSystemGroup particleSystemGroup = null!;

    public SceneController_RAIL station = null!;

    public int towerHeight = 6;

    readonly List<WobblingTowerProp> currentProps = [];
    bool isTimeout;
    bool hasSpawnedTower;
    int propsThrown;

    /// <summary>The whole tower is in the train.</summary>
    public event Action? OnActivityComplete;

    public bool IsTowerDropped { get; private set; }

    /// <summary>What still stands, the lowest first.</summary>
    public IReadOnlyList<WobblingTowerProp> CurrentProps => currentProps;

    /// <summary>All that is not in the train yet.</summary>
    public List<WobblingTowerProp> AllProps => Scenes.FindAll<WobblingTowerProp>();

    /// <summary>The train stands: worker and passenger come, wherever they have been.</summary>
    public void ResetScene()
    {
        if (!hasSpawnedTower && !passenger.IsVisible) station.TakeBack(passenger, tottleStartPoint);
        // With a tower to bring, getting up is the first step of that errand.
        else if (IsTowerDropped && passenger.IsAttached) passenger.JumpOffTrain();
        CheckAllPropsThrown();

        if (worker.IsAttached && worker.IsVisible) worker.JumpOffTrain(GoToWork);
        else if (!worker.IsVisible)
        {
            station.TakeBack(worker, workerStartPoint);
            GoToWork();
        }

        void GoToWork() => worker.WhenIdle(() => worker.Seek(workerTargetPoint));
    }

    /// <summary>The train leaves: the passenger goes away, and all luggage hops after it.</summary>
    public void Reset()
    {
        passenger.StopTask();
        passenger.ClearWhenIdleActions();
        passenger.WhenIdle(() => passenger.Seek(spawnPoint));
        foreach (var piece in AllProps)
        {
            piece.OnReturnedToOriginalPosition += static item => item.transform.Object.Destroy();
            piece.Reset();
        }
        currentProps.Clear();
        hasSpawnedTower = false;
        IsTowerDropped = false;
        propsThrown = 0;
    }

    /// <summary>A hop runs up the tower, to catch the eye. It goes on swaying meanwhile.</summary>
    public void HandleTimeouts()
    {
        if (!IsTowerDropped || isTimeout) return;
        foreach (var (i, piece) in currentProps.Index()) piece.Run(TimeoutPropCoroutine(piece, i * HopDelay));
    }

    /// <summary>A piece has landed in the train.</summary>
    public void Count(WobblingTowerProp piece)
    {
        piece.Object.Destroy();
        SceneController_TSG.Instance.PlayNumberVO(++propsThrown);
        CheckAllPropsThrown();
    }

    /// <summary>With all that stands on it, the highest first.</summary>
    public void RemoveFromTower(WobblingTowerProp piece)
    {
        if (!currentProps.Remove(piece)) return;
        if (piece.towerAttachPoint.Attached is WobblingTowerProp above) RemoveFromTower(above);
        piece.Detach();
        piece.Fall();
    }

    void CheckAllPropsThrown()
    {
        bool isComplete = propsThrown >= towerHeight;
        if (isComplete) OnActivityComplete?.Invoke();
        if (isComplete || !hasSpawnedTower) passenger.Do(SpawnPropTowerSequence);
    }

    IEnumerator<Wait> SpawnPropTowerSequence(FigureTask task)
    {
        if (propPrefabs.Count == 0)
        {
            Log.Error("No prop prefabs assigned.");
            yield break;
        }
        hasSpawnedTower = true;
        IsTowerDropped = false;
        propsThrown = 0;
        try
        {
            passenger.IsTouchable = false;
            yield return Wait.Seconds(.5f);
            if (passenger.IsAttached) yield return passenger.JumpOffTrain(task);
            // Every jump ends with a figure that can be touched.
            passenger.IsTouchable = false;
            yield return task.Seek(spawnPoint, ArrivalDistance);
            BuildTower();
            PlaySoundOnTransform(SFX.tsg_conductor_whistle, passenger.Transform);
            passenger.PushExpression(HumanExpression.ScaredNervous, StrainedSeconds, true);
            yield return task.Seek(tottleTargetPoint, ArrivalDistance);
            yield return Wait.For(SetDown(currentProps[0]));
            IsTowerDropped = true;
            foreach (var piece in currentProps)
            {
                piece.IsTouchable = true;
                piece.Run(WobblePropCoroutine(piece));
            }
        }
        finally { passenger.IsDraggable = passenger.IsTouchable = true; }
        passenger.Require<FigureSounds>().Say("relief");
        passenger.TurnTo(Camera.For(this).Transform);
    }

    void BuildTower()
    {
        AttachPoint attachPoint = passenger.LuggageHoldPoint!;
        station.newspaper.TakeFrom(passenger);
        int first = Chance.Range(0, propPrefabs.Count);
        for (int i = 0; i < towerHeight; i++)
        {
            var kind = propPrefabs[(first + i) % propPrefabs.Count].Object;
            var piece = kind.Copy(at: spawnPoint.Position, isActive: true).Require<WobblingTowerProp>();
            piece.Transform.Parent = null;
            piece.AddAttachPoints(station.Present.Select(static tottle => tottle.LuggageHoldPoint).OfType<AttachPoint>());
            piece.IsTouchable = false;
            piece.AttachToPoint(attachPoint);
            piece.Transform.LocalAngles = new(0, TowerYaw, 0);
            attachPoint = piece.towerAttachPoint;
            currentProps.Add(piece);
            piece.OnTap += station.Crew.HandleObjectTapped;
            piece.OnDragBegin += (_, _) => RemoveFromTower(piece);
            piece.OnAttached += static (_, point) => PlaySoundOnTransform(SFX.rem_brick_click, point.Transform);
            piece.OnDetached += (_, _) =>
            {
                if (IsTowerDropped) RemoveFromTower(piece);
            };
        }
    }

    Tweener SetDown(WobblingTowerProp lowest)
    {
        lowest.Detach();
        lowest.Transform.RotateLocalTo(new Vector3(0, GroundYaw, 0), DropSeconds);
        PlaySoundOnTransform(SFX.rem_brick_drop, lowest.Transform);
        worker.Greet();
        return lowest.Transform.JumpTo(dropPoint.Position, DropHeight, DropSeconds);
    }

    // Each turns on the lid of the one below, so that the sways add up.
    IEnumerator<Wait> WobblePropCoroutine(WobblingTowerProp piece)
    {
        float progress = piece == currentProps[0] ? 0 : .85f - .75f * HeightFraction(piece);
        float yaw = piece.Transform.Parent is null ? GroundYaw : TowerYaw;
        for (float time = 0; currentProps.Contains(piece); time += Time.Delta)
        {
            piece.Transform.LocalAngles = new(wobbleCurve.Evaluate(time * NodFrequency % 1) * NodAngle * progress, yaw,
                wobbleCurve.Evaluate(time * LeanFrequency % 1) * LeanAngle * progress);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> TimeoutPropCoroutine(WobblingTowerProp piece, float delay)
    {
        float height = piece == currentProps[0] ? .05f : .18f + .72f * HeightFraction(piece);
        var atRest = piece.Transform.LocalPosition;
        isTimeout = true;
        try
        {
            yield return Wait.Seconds(delay);
            yield return Over(HopSeconds, progress => piece.Transform.LocalPosition = atRest.Add(y: Utils.Sine(progress, 1, height)),
                asLongAs: () => currentProps.Contains(piece));
            if (currentProps.Contains(piece)) piece.Transform.LocalPosition = atRest;
        }
        finally { isTimeout = false; }
    }

    // Its height in those of the lowest piece, from 0 to 1. That one may stand on the very ground.
    float HeightFraction(WobblingTowerProp piece) =>
        Math.Clamp(piece.Transform.Position.Y / MathF.Max(currentProps[0].Transform.Position.Y, .01f), 0, 1);
}
