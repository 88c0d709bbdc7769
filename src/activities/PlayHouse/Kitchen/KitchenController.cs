namespace Mobbi.PlayHouse;

/// <summary>Runs the kitchen and its dining area: moves the camera between them, and brings the family along.</summary>
sealed class KitchenController : AbstractSceneController<KitchenController>
{
    static readonly Wait happyDelay = Wait.Seconds(.3f);

    /// <summary>From the second floor mark, for the children first: nobody is sent to where another stands.</summary>
    static readonly Vector3[] standOffsets = [default, new(1.25f, 0, -1.3f), new(-1.3f, 0, -1.1f), new(-2.6f, 0, -1.3f)];

    public float foodDraggingZPos = -2;
    public DinnerTableActivity dinnerTableActivity = null!;
    public CameraPose cameraRefKitchenArea;
    public CameraPose cameraRefDiningArea;

    /// <summary>Where the adult stands who cooks, and where the children stand.⧉2</summary>
    public Transform kitchenFloorMark1 = null!;
    public Transform kitchenFloorMark2 = null!;

    public KitchenDog dog = null!;
    public TimeOutPromptManager prompts = null!;

    /// <summary>The whole family, children first.</summary>
    public KitchenCharacter[] KitchenCharacters = [];

    public KitchenActivity[] KitchenActivities = [];

    Coroutine? settling;

    /// <summary>Where the camera is, or is going.</summary>
    public Area ActiveArea { get; private set; } = Area.None;

    /// <summary>The child is here, and the camera stands still.</summary>
    public bool TransitionSettled => Session.HasArrived && !Session.Camera.IsMoving;

    SubSceneSession Session => SubSceneSession.Of(this);

    int OwnIndex => transitionData!.order;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        var row = TransitionSystem.Instance.OrNull();
        SetActiveArea(AreaFacing(row is null ? OwnIndex : row.currentTransitionIndex == OwnIndex
            ? row.previousTransitionIndex : row.currentTransitionIndex));
        Session.Camera.Pose = PoseOf(ActiveArea);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Restart(ref settling, WaitForSettledCoroutine());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        settling?.Stop();
    }

    public override void HandleTimeOut() => prompts.Prompt();

    public void TransitionToKitchen() => TransitionTo(Area.Kitchen);

    public void TransitionToDining() => TransitionTo(Area.Dining);

    /// <summary>While the child looks at the kitchen, somebody else comes in for one who has sat down.</summary>
    public void CharacterSatBehindTable(KitchenCharacter sitter)
    {
        if (ActiveArea != Area.Kitchen || !TransitionSettled) return;
        var camera = Camera.For(this);
        var replacement = dinnerTableActivity.CharactersSittingAtTable.Find(character => character != sitter)
            ?? Array.Find(KitchenCharacters, character => character != sitter && !character.IsVisible)
            ?? KitchenCharacters.Where(character => character.IsIdle() && character.Seat is null
                && character.Transform.Position.X >= camera.RightEdge(character.Transform.Position).X - .5f)
                .MaxBy(static character => character.Transform.Position.X);
        if (replacement is null) return;
        // On a wide screen the table is in the picture, and he gets up from there.
        Vector3? entrance = replacement.IsVisible ? null : camera.RightEdge(kitchenFloorMark2.Position, beyond: 5) with { Y = 0 };
        replacement.WalkFromTo(entrance, StandingPlaceOf(replacement));
    }

    /// <summary>The others give way to this one.</summary>
    public void MakeCharTopNavPriority(KitchenCharacter walker)
    {
        foreach (var character in KitchenCharacters) character.SetNavAgentPriority(character == walker ? 0 : 1);
    }

    public KitchenCharacter? GetClosestCharacterWithItemInHands(Vector3 refPos, bool includeChildren) =>
        FindLeastBusy(Available(includeChildren).Where(static character => character.Food is not null), refPos);

    public KitchenCharacter? GetClosestCharacterWithFreeHands(Vector3 refPos, bool includeChildren) =>
        FindLeastBusy(Available(includeChildren).Where(static character => character.Food is null), refPos);

    /// <summary>Whoever is nearest, also if he is at work.</summary>
    public KitchenCharacter? GetClosestAvailableCharacter(Vector3 refPos, bool includeChildren, bool includeCaracterHoldingItem) =>
        Available(includeChildren).Where(character => includeCaracterHoldingItem || character.Food is null)
            .MinBy(character => Vector3.DistanceSquared(refPos, character.Transform.Position));

    /// <summary>By where people stand to use it.</summary>
    /// <param name="requireFoodItem">Only one that has food in it.</param>
    public KitchenActivity? GetClosestActivity(Vector3 refPos, bool requireFoodItem) => KitchenActivities
        .Where(activity => !requireFoodItem || activity.Food is not null)
        .MinBy(activity => Vector3.DistanceSquared(refPos, activity.FloorMark.Position));

    /// <summary>Whoever stands or sits about follows it with his eyes, until <see cref="LookAwayFrom"/>.</summary>
    public void LookAt(Transform target)
    {
        foreach (var character in KitchenCharacters)
            if (!character.IsBusy) character.ObjectOfInterest = target;
    }

    public void LookAwayFrom(Transform target)
    {
        foreach (var character in KitchenCharacters)
            if (character.IsActiveAndEnabled && character.ObjectOfInterest == target) character.LookAround();
    }

    /// <summary>The others turn to whoever cooks or washes.</summary>
    public void WatchAtWork(KitchenCharacter worker, float seconds)
    {
        foreach (var character in KitchenCharacters)
            if (character != worker) character.Watch(worker, seconds);
    }

    public void HappyFamily() => Run(BeHappy(onlySitters: false));

    public void HappySittingFamily()
    {
        if (ActiveArea == Area.Dining) Run(BeHappy(onlySitters: true));
    }

    protected override void OnStarted()
    {
        bool childrenSit = AreaFacing(TransitionSystem.Instance.OrNull()?.currentTransitionIndex ?? OwnIndex) == Area.Dining;
        var cook = KitchenCharacters.Where(static one => !one.IsChild).RandomElement();
        foreach (var character in KitchenCharacters)
        {
            character.AddSnapPegs(dinnerTableActivity.SitPegs);
            if (character == cook) character.Transform.Position = kitchenFloorMark1.Position;
            else if (character.IsChild && !childrenSit) character.Transform.Position = StandingPlaceOf(character);
            else character.SitOn(dinnerTableActivity.GetClosestAvailableSitPeg(dinnerTableActivity.FloorMark.Position, character)!);
        }
        base.OnStarted();
    }

    // A swipe shows the neighbouring half before the child has decided to come.
    protected override void OnUpdate()
    {
        if (Object.Scene.IsOnScreen || TransitionSystem.Instance.OrNull() is not { } row || row.currentTransitionIndex == OwnIndex) return;
        var pose = PoseOf(AreaFacing(row.currentTransitionIndex));
        if (Session.Camera.Pose != pose) Session.Camera.Pose = pose;
    }

    /// <summary>The nearest one; but whoever is at work comes last.</summary>
    static KitchenCharacter? FindLeastBusy(IEnumerable<KitchenCharacter> people, Vector3 refPos) =>
        people.MinBy(character => Vector3.DistanceSquared(refPos, character.Transform.Position)
        + (character.CurrentKitchenActivity is null ? 0 : 100));

    IEnumerable<KitchenCharacter> Available(bool includeChildren) =>
        KitchenCharacters.Where(character => character.IsVisible && !character.IsDragged && (includeChildren || !character.IsChild));

    /// <summary>The half that lies towards a room of the row.</summary>
    Area AreaFacing(int index) => index == OwnIndex + 1 && OwnIndex >= 0 ? Area.Dining : Area.Kitchen;

    CameraPose PoseOf(Area area) => area == Area.Dining ? cameraRefDiningArea : cameraRefKitchenArea;

    Vector3 StandingPlaceOf(KitchenCharacter character) =>
        kitchenFloorMark2.Position + standOffsets[Array.IndexOf(KitchenCharacters, character)];

    void SetActiveArea(Area area)
    {
        ActiveArea = area;
        Session.LeftArrow.TapAction = area == Area.Dining ? TransitionToKitchen : null;
        Session.RightArrow.TapAction = area == Area.Kitchen ? TransitionToDining : null;
        Session.ReportAs(area == Area.Dining ? PlayHouseSet.Dining : PlayHouseSet.Kitchen);
    }

    void TransitionTo(Area area)
    {
        if (!TransitionSettled) return;
        ResetTimeout();
        SetActiveArea(area);
        Session.Camera.MoveTo(PoseOf(area), seconds: 1);
        Restart(ref settling, WaitForSettledCoroutine());
    }

    IEnumerator<Wait> WaitForSettledCoroutine()
    {
        // At the start of the play set the family has not started yet.
        yield return Wait.Frame;
        while (!TransitionSettled) yield return Wait.Frame;
        if (ActiveArea == Area.Kitchen) TransitionedToKitchen();
        else TransitionedToDining();
    }

    void TransitionedToKitchen()
    {
        var cook = KitchenCharacters.Where(static one => !one.IsChild)
            .MinBy(one => Vector3.DistanceSquared(one.Transform.Position, kitchenFloorMark1.Position));
        foreach (var character in KitchenCharacters)
        {
            if (character == cook) character.WalkFromTo(null, kitchenFloorMark1.Position);
            else if (character.IsChild) character.WalkFromTo(null, StandingPlaceOf(character));
            else if (character.Seat is null) character.SitBehindDinnerTable();
        }
        dog.TransitionedToKitchen();
    }

    void TransitionedToDining()
    {
        foreach (var character in KitchenCharacters.Where(static one => one.Seat is null))
        {
            if (character.Food is not null) character.ServeFood();
            else character.SitBehindDinnerTable();
        }
        dog.TransitionedToDining();
    }

    IEnumerator<Wait> BeHappy(bool onlySitters)
    {
        foreach (var character in KitchenCharacters)
        {
            if (!character.IsVisible || onlySitters && !character.IsSittingBehindTable) continue;
            character.Happy();
            yield return happyDelay;
        }
    }
}
