namespace Mobbi.TrainSetGo;

/// <summary>
/// Base class for station controllers. A station's activity starts when the train arrives and ends when it leaves. In between, the player
/// can drag the station's figures and the train's riders. Riders who have got off stay at the station.
/// </summary>
public abstract class TrainStationController_TSG : Component, ITimeOutHandler, IActiveSceneCheck
{
    /// <summary>Figures that belong to this station, even while the train is away. Does not include riders on the train.</summary>
    public List<TSG_Tottle> trainStopTottles = [];

    /// <summary>Name of the sound event that starts the station's music.</summary>
    public string music = "";

    /// <summary>Obstacles at the station that figures walk around.</summary>
    public List<AgentObstacle> agentObstacles = [];

    /// <summary>Walkable area for figures at the station.</summary>
    public AgentBounds agentBounds = null!;

    /// <summary>Marker for the maximum z coordinate at which figures are dragged, or null to leave their depth unchanged.</summary>
    public Transform? backDragBoundary;

    /// <summary>Marker for the minimum z coordinate at which figures are dragged, or null to leave their depth unchanged.</summary>
    public Transform? frontDragBoundary;

    /// <summary>
    /// X coordinates of both ends of the platform, relative to the centre of the station. Everything in between is visible on all screens.
    /// </summary>
    public (float Left, float Right) platformEnds = (-10, 10);

    readonly HashSet<TSG_Tottle> visitedTottles = [];

    /// <summary>Whether the train is at this station.</summary>
    public bool IsActiveScene => MainScene.IsInTrainStation(this);

    /// <summary>Figures at the station while the train is there, including its riders. Empty while the train is away.</summary>
    public List<TSG_Tottle> PresentTottles { get; } = [];

    protected static SceneController_TSG MainScene => SceneController_TSG.Instance;

    protected static TrainController_TSG Train => TrainController_TSG.Instance;

    public virtual void HandleActivityEnter()
    {
        var activeTottles = GetActiveTottles();
        foreach (var tottle in activeTottles) tottle.IsDraggable = true;
        RegisterTottleEvents(activeTottles);
        PresentTottles.AddRange(activeTottles);
        MainScene.SetActiveTrainStation(this);
        MainScene.RegisterTimeOutHandler(this);
    }

    List<TSG_Tottle> GetActiveTottles() => [.. trainStopTottles, .. Train.tottlesOnTrain];

    public virtual void HandleActivityExit()
    {
        var activeTottles = GetActiveTottles();
        foreach (var tottle in activeTottles)
        {
            // Figures cannot be dragged between stations, where the player could not reach them again.
            if (tottle.IsDragging) tottle.CancelDrag();
            tottle.IsDraggable = false;
        }
        UnregisterTottleEvents(activeTottles);
        PresentTottles.Clear();
        MainScene.ResetActiveTrainStation();
        MainScene.UnregisterTimeOutHandler(this);
    }

    public virtual void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        foreach (var (i, tottle) in activeTottles.Index())
        {
            if (visitedTottles.Add(tottle)) HandleFirstVisit(tottle);
            AssignDragDepth(tottle, i / (float)activeTottles.Count);
            if (tottle.SteeredAiAgent is not { } agent) continue;
            agent.Bounds = agentBounds;
            agent.AddObstacles(agentObstacles);
            var otherFigures = activeTottles.Where(other => other != tottle).Select(static other => other.AgentObstacle);
            agent.AddObstacles(otherFigures.OfType<AgentObstacle>());
        }
    }

    void AssignDragDepth(TSG_Tottle tottle, float progress)
    {
        if (backDragBoundary is null || frontDragBoundary is null) return;
        float z = float.Lerp(backDragBoundary.Position.Z, frontDragBoundary.Position.Z, progress);
        tottle.SetDraggingPlaneZ(z);
        if (!tottle.IsAttached) tottle.Transform.Position = GetArrivalPosition(tottle) with { Z = z };
    }

    /// <summary>
    /// Returns the position of a figure on the ground when the train arrives. By default, all figures are moved onto the platform, where
    /// the player can reach them.
    /// </summary>
    protected virtual Vector3 GetArrivalPosition(TSG_Tottle tottle) => ClampToPlatform(tottle.Transform.Position);

    public virtual void UnregisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        foreach (var tottle in activeTottles) tottle.SteeredAiAgent?.RemoveObstacles(agentObstacles);
    }

    public virtual void TurnOnMusic() => Sound.RaiseEvent(music, Transform);

    /// <summary>Switches from the station's music back to the driving music.</summary>
    public virtual void TurnOffMusic() => Sound.RaiseEvent("switchto_train_music", Transform);

    /// <summary>Prompts an idle player.</summary>
    public abstract void HandleTimeOut();

    public void AddTottle(TSG_Tottle tottle)
    {
        if (!trainStopTottles.Contains(tottle)) trainStopTottles.Add(tottle);
    }

    public virtual void RemoveTottle(TSG_Tottle tottle) => trainStopTottles.Remove(tottle);

    /// <summary>Adds a figure to the station while the train is there.</summary>
    public void Join(TSG_Tottle tottle)
    {
        AddTottle(tottle);
        RegisterTottleEvents([tottle]);
        PresentTottles.Add(tottle);
    }

    /// <summary>Brings a figure back to this station from anywhere on the line, and removes it from all other stations.</summary>
    /// <param name="target">Position and rotation of the figure at this station.</param>
    public void ReturnToStation(TSG_Tottle tottle, Transform target)
    {
        tottle.ResetToIdle();
        foreach (var station in Scenes.FindAll<TrainStationController_TSG>())
            if (station != this && station.trainStopTottles.Contains(tottle)) station.RemoveTottle(tottle);
        if (!PresentTottles.Contains(tottle)) Join(tottle);
        AddTottle(tottle);
        tottle.IsTouchable = true;
        tottle.IsDraggable = true;
        tottle.Transform.SetPose(target.Position, target.Rotation);
    }

    /// <summary>
    /// Clamps a position to the platform. Positions far from the station stay unchanged, because figures may have been left at another
    /// station.
    /// </summary>
    public virtual Vector3 ClampToPlatform(Vector3 position)
    {
        float middle = Transform.Position.X;
        bool isFarAway = MathF.Abs(position.X - middle) > Railway.SectionLength / 2;
        if (isFarAway) return position;
        return position with { X = Math.Clamp(position.X, middle + platformEnds.Left, middle + platformEnds.Right) };
    }

    public void ResetTimeout() => MainScene.ResetTimeout();

    /// <summary>
    /// Sets up a figure the first time that it is at the station together with the train. Event handlers added here can also be called
    /// later at other stations.
    /// </summary>
    protected virtual void HandleFirstVisit(TSG_Tottle tottle) { }
}
