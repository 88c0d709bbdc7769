namespace Mobbi.PlayHouse;

/// <summary>Kitchen scene controller. Moves the camera between the kitchen area and the dining area, and makes the family follow.</summary>
sealed class KitchenController : AbstractSceneController<KitchenController>
{
    static readonly Wait happyDelay = Wait.Seconds(.3f);

    public float foodDraggingZPos = -2;
    public DinnerTableActivity dinnerTableActivity = null!;
    public CameraPose cameraRefKitchenArea;
    public CameraPose cameraRefDiningArea;

    /// <summary>Spot in the kitchen area where the adult who cooks stands.</summary>
    public Transform kitchenFloorMark1 = null!;

    /// <summary>Spot in the kitchen area around which the kids stand.</summary>
    public Transform kitchenFloorMark2 = null!;

    public KitchenDog dog = null!;
    public TimeOutPromptManager prompts = null!;

    /// <summary>All family members, kids first.</summary>
    public KitchenCharacter[] KitchenCharacters = [];

    public KitchenActivity[] KitchenActivities = [];

    readonly KitchenCamera camera;
    readonly FamilyPlaces places;
    Coroutine? settling;

    public KitchenController()
    {
        camera = new(this);
        places = new(this);
    }

    /// <summary>Area that the camera is showing or moving to.</summary>
    public Area ActiveArea { get; private set; } = Area.None;

    /// <summary>Whether the player is in the kitchen and the camera has come to rest.</summary>
    public bool TransitionSettled => Session.HasArrived && !Session.Camera.IsMoving;

    SubSceneSession Session => SubSceneSession.FindFor(this);

    protected override void OnStarted()
    {
        places.PlaceFamily(areChildrenSeated: camera.AreaFacingPlayer == Area.Dining);
        base.OnStarted();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        SetActiveArea(camera.AreaFacingPreviousRoom);
        UpdateArrows();
        camera.Show(ActiveArea);
    }

    void SetActiveArea(Area area)
    {
        ActiveArea = area;
        Session.SetReportedLesson(area == Area.Dining ? PlayHouseSet.Dining : PlayHouseSet.Kitchen);
    }

    // Makes one arrow lead to the other area of the kitchen. The other arrow leads to the neighbouring room.
    void UpdateArrows()
    {
        Session.LeftArrow.TapAction = ActiveArea == Area.Dining ? TransitionToKitchen : null;
        Session.RightArrow.TapAction = ActiveArea == Area.Kitchen ? TransitionToDining : null;
    }

    // Disables both arrows while the camera moves to the other area. Otherwise, a second tap would lead out of the kitchen.
    void DisableArrows()
    {
        Session.LeftArrow.TapAction = static () => { };
        Session.RightArrow.TapAction = static () => { };
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Restart(ref settling, WaitForSettledCoroutine());
    }

    IEnumerator<Wait> WaitForSettledCoroutine()
    {
        // Waits for the characters, which have not started yet when the play set opens.
        yield return Wait.NextFrame;
        while (!TransitionSettled) yield return Wait.NextFrame;
        UpdateArrows();
        if (ActiveArea == Area.Kitchen) TransitionedToKitchen();
        else TransitionedToDining();
    }

    void TransitionedToKitchen()
    {
        places.GatherInKitchen();
        dog.TransitionedToKitchen();
    }

    void TransitionedToDining()
    {
        places.GatherAtTable();
        dog.TransitionedToDining();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        settling?.Stop();
    }

    public override void HandleTimeOut() => prompts.Prompt();

    public void TransitionToKitchen() => TransitionTo(Area.Kitchen);

    void TransitionTo(Area area)
    {
        if (!TransitionSettled) return;
        ResetTimeout();
        SetActiveArea(area);
        DisableArrows();
        camera.MoveTo(area);
        Restart(ref settling, WaitForSettledCoroutine());
    }

    public void TransitionToDining() => TransitionTo(Area.Dining);

    /// <summary>
    /// Called when a character has sat down at the table. If the camera is showing the kitchen area, sends another character there as a
    /// replacement.
    /// </summary>
    public void CharacterSatBehindTable(KitchenCharacter diner)
    {
        if (ActiveArea == Area.Kitchen && TransitionSettled) places.SendReplacementFor(diner);
    }

    /// <summary>Gives a character the highest avoidance priority, so that all others make way.</summary>
    public void MakeCharTopNavPriority(KitchenWalker walker)
    {
        foreach (var character in KitchenCharacters) character.SetNavAgentPriority(character == walker ? 0 : 1);
    }

    /// <summary>
    /// Returns the nearest visible character holding food, or null. Characters who are cooking or washing food are only chosen if nobody
    /// else is available.
    /// </summary>
    public KitchenCharacter? GetClosestCharacterWithItemInHands(Vector3 refPos, bool includeChildren) =>
        FindNearestPreferringIdle(Available(includeChildren).Where(static character => character.Food is not null), refPos);

    /// <summary>
    /// Returns the nearest of the given characters, or null. Characters who are cooking or washing food are only chosen if nobody else is
    /// available.
    /// </summary>
    static KitchenCharacter? FindNearestPreferringIdle(IEnumerable<KitchenCharacter> characters, Vector3 refPos)
    {
        const float WorkPenalty = 100;
        return characters.MinBy(character =>
        {
            float squaredDistance = Vector3.DistanceSquared(refPos, character.Transform.Position);
            return character.CurrentKitchenActivity is null ? squaredDistance : squaredDistance + WorkPenalty;
        });
    }

    IEnumerable<KitchenCharacter> Available(bool includeChildren) =>
        KitchenCharacters.Where(character => character.IsVisible && !character.IsDragged && (includeChildren || !character.IsChild));

    /// <summary>
    /// Returns the nearest visible character with free hands, or null. Characters who are cooking or washing food are only chosen if nobody
    /// else is available.
    /// </summary>
    public KitchenCharacter? GetClosestCharacterWithFreeHands(Vector3 refPos, bool includeChildren) =>
        FindNearestPreferringIdle(Available(includeChildren).Where(static character => character.Food is null), refPos);

    /// <summary>Returns the nearest visible character, or null. Includes characters who are cooking or washing food.</summary>
    public KitchenCharacter? GetClosestAvailableCharacter(Vector3 refPos, bool includeChildren, bool includeCaracterHoldingItem) =>
        Available(includeChildren).Where(character => includeCaracterHoldingItem || character.Food is null)
            .MinBy(character => Vector3.DistanceSquared(refPos, character.Transform.Position));

    /// <summary>
    /// Returns the nearest place for food, such as the sink or the oven, or null. Distances are measured to
    /// <see cref="KitchenActivity.FloorMark"/>.
    /// </summary>
    /// <param name="requireFoodItem">Whether the place must contain food.</param>
    public KitchenActivity? GetClosestActivity(Vector3 refPos, bool requireFoodItem) => KitchenActivities
        .Where(activity => !requireFoodItem || activity.Food is not null)
        .MinBy(activity => Vector3.DistanceSquared(refPos, activity.FloorMark.Position));

    /// <summary>Makes all idle characters look at an object until <see cref="MakeCharactersLookAwayFrom"/> is called.</summary>
    public void LookAt(Transform target)
    {
        foreach (var character in KitchenCharacters)
            if (!character.IsBusy) character.ObjectOfInterest = target;
    }

    public void MakeCharactersLookAwayFrom(Transform target)
    {
        foreach (var character in KitchenCharacters)
            if (character.IsActiveAndEnabled && character.ObjectOfInterest == target) character.LookAround();
    }

    /// <summary>Makes all other characters watch a character who is cooking or washing food.</summary>
    /// <param name="seconds">Duration, in seconds.</param>
    public void MakeOthersWatch(KitchenCharacter worker, float seconds)
    {
        foreach (var character in KitchenCharacters)
            if (character != worker) character.WatchWorker(worker, seconds);
    }

    public void HappyFamily() => RunCoroutine(BeHappy(KitchenCharacters));

    IEnumerator<Wait> BeHappy(IEnumerable<KitchenCharacter> characters)
    {
        foreach (var character in characters)
        {
            if (!character.IsVisible) continue;
            character.Happy();
            yield return happyDelay;
        }
    }

    public void HappySittingFamily()
    {
        if (ActiveArea == Area.Dining) RunCoroutine(BeHappy(KitchenCharacters.Where(static character => character.IsSittingBehindTable)));
    }

    protected override void OnUpdate() => camera.PrepareForSwipe();
}
