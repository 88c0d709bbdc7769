namespace Mobbi.TrainSetGo;

/// <summary>
/// What all stations share. Play at a station begins when the train comes and ends when it leaves; whoever is there, or on the train, can
/// be carried about meanwhile. Whoever has got off stays for the next visit.
/// </summary>
public abstract class TrainStationController_TSG : Component, ITimeOutHandler, IActiveSceneCheck
{
    /// <summary>Who is here now.</summary>
    public List<TSG_Tottle> trainStopTottles = [];

    /// <summary>The event that begins it.</summary>
    public string music = "";

    /// <summary>What people walk around here.</summary>
    public List<AgentObstacle> agentObstacles = [];

    /// <summary>Where they may walk.</summary>
    public AgentBounds agentBounds = null!;

    /// <summary>People are carried at different depths between these two, so that they do not pass through each other.⧉2</summary>
    public Transform? backDragBoundary;
    public Transform? frontDragBoundary;

    /// <summary>From the station's middle. Between these, people are in the picture on every screen.</summary>
    public (float Left, float Right) platformEnds = (-10, 10);

    readonly HashSet<TSG_Tottle> knownTottles = [];

    /// <summary>The train is here, and the child plays here.</summary>
    public bool IsActiveScene => MainScene.IsInTrainStation(this);

    /// <summary>All who have been here since the train came, or on it; nobody between visits.</summary>
    public List<TSG_Tottle> Present { get; } = [];

    protected static SceneController_TSG MainScene => SceneController_TSG.Instance;

    protected static TrainController_TSG Train => TrainController_TSG.Instance;

    public virtual void HandleActivityEnter()
    {
        var active = ActiveTottles();
        foreach (var tottle in active) tottle.IsDraggable = true;
        RegisterTottleEvents(active);
        Present.AddRange(active);
        MainScene.SetActiveTrainStation(this);
        MainScene.RegisterTimeOutHandler(this);
    }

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
        Present.Clear();
        MainScene.ResetActiveTrainStation();
        MainScene.UnregisterTimeOutHandler(this);
    }

    public virtual void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        foreach (var (i, tottle) in activeTottles.Index())
        {
            if (knownTottles.Add(tottle)) HandleFirstVisit(tottle);
            if (backDragBoundary is { Position.Z: var back } && frontDragBoundary is { Position.Z: var front })
            {
                float z = float.Lerp(back, front, i / (float)activeTottles.Count);
                tottle.SetDraggingPlaneZ(z);
                if (!tottle.IsAttached) tottle.Transform.Position = ClampToPlatform(tottle.Transform.Position) with { Z = z };
            }
            if (tottle.SteeredAiAgent is not { } agent) continue;
            agent.Bounds = agentBounds;
            agent.AddObstacles(agentObstacles);
            agent.AddObstacles(activeTottles.Where(other => other != tottle)
                .Select(static other => other.AgentObstacle).OfType<AgentObstacle>());
        }
    }

    public virtual void UnregisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        foreach (var tottle in activeTottles) tottle.SteeredAiAgent?.RemoveObstacles(agentObstacles);
    }

    public virtual void TurnOnMusic() => Sound.Fire(music, Transform);

    /// <summary>Back to the music of the ride.</summary>
    public virtual void TurnOffMusic() => Sound.Fire("switchto_train_music", Transform);

    /// <summary>Nothing has been touched for a while: invites the child to play.</summary>
    public abstract void HandleTimeOut();

    public void AddTottle(TSG_Tottle tottle)
    {
        if (!trainStopTottles.Contains(tottle)) trainStopTottles.Add(tottle);
    }

    public virtual void RemoveTottle(TSG_Tottle tottle) => trainStopTottles.Remove(tottle);

    /// <summary>Somebody comes in the middle of a visit.</summary>
    public void Join(TSG_Tottle tottle)
    {
        AddTottle(tottle);
        RegisterTottleEvents([tottle]);
        Present.Add(tottle);
    }

    /// <summary>Whoever has been left behind somewhere waits here from now on, and at no other station.</summary>
    public void TakeBack(TSG_Tottle tottle, Transform target)
    {
        tottle.Rest();
        foreach (var station in Scenes.FindAll<TrainStationController_TSG>())
            if (station != this && station.trainStopTottles.Contains(tottle)) station.RemoveTottle(tottle);
        if (!Present.Contains(tottle)) Join(tottle);
        AddTottle(tottle);
        tottle.IsTouchable = true;
        tottle.IsDraggable = true;
        tottle.Transform.SetPose(target.Position, target.Rotation);
    }

    /// <summary>A place, or the nearest one on the platform. Those who work here may still be where the train has left them.</summary>
    public virtual Vector3 ClampToPlatform(Vector3 position)
    {
        float middle = Transform.Position.X;
        return MathF.Abs(position.X - middle) > Railway.StretchLength / 2 ? position
            : position with { X = Math.Clamp(position.X, middle + platformEnds.Left, middle + platformEnds.Right) };
    }

    public void ResetTimeout() => MainScene.ResetTimeout();

    /// <summary>Somebody is here for the first time. It may be heard of from elsewhere later.</summary>
    protected virtual void HandleFirstVisit(TSG_Tottle tottle) { }

    List<TSG_Tottle> ActiveTottles() => [.. trainStopTottles, .. Train.tottlesOnTrain];
}
