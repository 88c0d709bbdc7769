namespace Mobbi.TrainSetGo;

/// <summary>
/// What all stations share. Play at a station begins when the train comes and ends when it leaves; whoever is there, or on the train, can
/// be carried about meanwhile. Whoever has got off stays for the next visit.
/// </summary>
public abstract partial class TrainStationController_TSG : Component, ITimeOutHandler
{
    /// <summary>Who is here now.</summary>
    public List<TSG_Tottle> trainStopTottles = [];

    /// <summary>What people walk around here.</summary>
    public List<AgentObstacle> agentObstacles = [];

    /// <summary>Where they may walk.</summary>
    public AgentBounds agentBounds = null!;

    /// <summary>People are carried at different depths between these two, so that they do not pass through each other.</summary>
    public Transform? backDragBoundary, frontDragBoundary;

    readonly HashSet<TSG_Tottle> met = [];

    /// <summary>The train is here, and the child plays here.</summary>
    public bool IsVisited => MainScene.IsInTrainStation(this);

    protected static SceneController_TSG MainScene => SceneController_TSG.Instance!;

    protected static TrainController_TSG Train => TrainController_TSG.Instance!;

    /// <summary>To be wired to the station's trigger.</summary>
    public virtual void HandleActivityEnter()
    {
        var active = ActiveTottles();
        foreach (var tottle in active) tottle.IsDraggable = true;
        RegisterTottleEvents(active);
        present.AddRange(active);
    }

    /// <inheritdoc cref="HandleActivityEnter"/>
    public virtual void HandleActivityExit()
    {
        var active = ActiveTottles();
        foreach (var tottle in active)
        {
            // Nobody is carried off into the open land, where no finger could fetch them back.
            if (tottle.IsDragging) tottle.CancelDrag();
            tottle.IsDraggable = false;
        }
        UnregisterTottleEvents(active);
        present.Clear();
    }

    public virtual void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        Log.Info($"[TrainStationController_TSG::RegisterTottleEvents] Registering events for {activeTottles.Count} tottles on {this}");
        for (int i = 0; i < activeTottles.Count; i++)
        {
            var tottle = activeTottles[i];
            if (met.Add(tottle)) Meet(tottle);
            if (backDragBoundary is not null && frontDragBoundary is not null)
                PutAtDepth(tottle, float.Lerp(backDragBoundary.Position.Z, frontDragBoundary.Position.Z, i / (float)activeTottles.Count));
            if (tottle.SteeredAiAgent is not { } agent) continue;
            agent.Bounds = agentBounds;
            agent.AddObstacles(agentObstacles);
            foreach (var other in activeTottles)
                if (other != tottle && other.AgentObstacle is { } obstacle) agent.AddObstacle(obstacle);
        }
    }

    public virtual void UnregisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        Log.Info($"[TrainStationController_TSG::UnregisterTottleEvents] Unregistering events for {activeTottles.Count} tottles on {this}");
        foreach (var tottle in activeTottles) tottle.SteeredAiAgent?.RemoveObstacles(agentObstacles);
    }

    public abstract void TurnOnMusic();

    public abstract void TurnOffMusic();

    /// <summary>Nothing has been touched for a while: invites the child to play.</summary>
    public abstract void HandleTimeOut();

    public void AddTottle(TSG_Tottle tottle)
    {
        Log.Info($"[TrainStationController_TSG::AddTottle] Adding {tottle} to {this}");
        if (!trainStopTottles.Contains(tottle)) trainStopTottles.Add(tottle);
    }

    public virtual void RemoveTottle(TSG_Tottle tottle)
    {
        Log.Info($"[TrainStationController_TSG::RemoveTottle] Removing {tottle} from {this}");
        trainStopTottles.Remove(tottle);
    }

    /// <summary>The first time that somebody is here. Whatever is heard of him from now on is answered <see cref="Here(Action)"/>.</summary>
    protected virtual void Meet(TSG_Tottle tottle) { }

    /// <summary>An answer that is given only as long as the train is here.</summary>
    protected Action Here(Action answer) => () =>
    {
        if (IsVisited) answer();
    };

    /// <inheritdoc cref="Here(Action)"/>
    protected Action<ITouchable> Here(Action<ITouchable> answer) => thing =>
    {
        if (IsVisited) answer(thing);
    };

    /// <inheritdoc cref="Here(Action)"/>
    protected Action<ITouchable, PointerEvent> Here(Action<ITouchable, PointerEvent> answer) => (thing, finger) =>
    {
        if (IsVisited) answer(thing, finger);
    };

    /// <summary>To be wired to the train's arrival: from then on idle children are invited here.</summary>
    public void RegisterToMainTimeOut() => MainScene.RegisterTimeOutHandler(this);

    /// <summary>To be wired to the train's departure.</summary>
    public void UnregisterToMainTimeOut() => MainScene.UnregisterTimeOutHandler(this);

    public void ResetTimeout() => MainScene.ResetTimeout();

    public void CancelTimeout() => MainScene.CancelTimeout();

    protected void ResetTimeoutWrapper(ITouchable touchable, PointerEvent eventData) => ResetTimeout();

    protected void ResetTimeoutWrapper(ITouchable touchable) => ResetTimeout();

    protected void CancelTimeoutWrapper(ITouchable touchable, PointerEvent eventData) => CancelTimeout();

    List<TSG_Tottle> ActiveTottles() => [.. trainStopTottles, .. Train.tottlesOnTrain];

    static void PutAtDepth(TSG_Tottle tottle, float z)
    {
        tottle.SetDraggingPlaneZ(z);
        if (!tottle.IsAttached) tottle.Transform.Position = tottle.Transform.Position with { Z = z };
    }
}
