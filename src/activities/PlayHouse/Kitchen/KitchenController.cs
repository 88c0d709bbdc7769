namespace Mobbi.PlayHouse;

/// <summary>
/// Controller of the kitchen sub-scene and its dining area. Moves the camera between the two areas, and makes the family follow.
/// </summary>
sealed class KitchenController : AbstractSceneController<KitchenController>
{
    static readonly Wait happyDelay = Wait.Seconds(.3f);

    public float foodDraggingZPos = -2;
    public DinnerTableActivity dinnerTableActivity = null!;
    public CameraPose cameraRefKitchenArea;
    public CameraPose cameraRefDiningArea;

    /// <summary>Point in the kitchen area at which the adult who cooks stands.</summary>
    public Transform kitchenFloorMark1 = null!;

    /// <summary>Point in the kitchen area around which the children stand.</summary>
    public Transform kitchenFloorMark2 = null!;

    public KitchenDog dog = null!;
    public TimeOutPromptManager prompts = null!;

    /// <summary>All family members, children first.</summary>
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

    /// <summary>Area of the kitchen sub-scene that the camera shows or is moving to.</summary>
    public Area ActiveArea { get; private set; } = Area.None;

    /// <summary>Whether the player is in the kitchen and the camera has stopped.</summary>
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
        camera.Show(ActiveArea);
    }

    void SetActiveArea(Area area)
    {
        ActiveArea = area;
        Session.LeftArrow.TapAction = area == Area.Dining ? TransitionToKitchen : null;
        Session.RightArrow.TapAction = area == Area.Kitchen ? TransitionToDining : null;
        Session.SetReportedLesson(area == Area.Dining ? PlayHouseSet.Dining : PlayHouseSet.Kitchen);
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
        camera.MoveTo(area);
        Restart(ref settling, WaitForSettledCoroutine());
    }

    public void TransitionToDining() => TransitionTo(Area.Dining);

    /// <summary>
    /// Called when a character has sat down at the table. If the camera shows the kitchen area, another character walks in as a
    /// replacement.
    /// </summary>
    public void CharacterSatBehindTable(KitchenCharacter diner)
    {
        if (ActiveArea == Area.Kitchen && TransitionSettled) places.SendReplacementFor(diner);
    }

    /// <summary>Makes all other characters make way for the given character.</summary>
    public void MakeCharTopNavPriority(KitchenWalker walker)
    {
        foreach (var character in KitchenCharacters) character.SetNavAgentPriority(character == walker ? 0 : 1);
    }

    /// <summary>
    /// Returns the nearest visible character that holds food, or null. Characters who are cooking or washing are only chosen if no other
    /// character is available.
    /// </summary>
    public KitchenCharacter? GetClosestCharacterWithItemInHands(Vector3 refPos, bool includeChildren) =>
        FindNearestPreferringIdle(Available(includeChildren).Where(static character => character.Food is not null), refPos);

    /// <summary>
    /// Returns the nearest of the given characters, or null. Characters who are cooking or washing are only chosen if no other character is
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
    /// Returns the nearest visible character that holds no food, or null. Characters who are cooking or washing are only chosen if no other
    /// character is available.
    /// </summary>
    public KitchenCharacter? GetClosestCharacterWithFreeHands(Vector3 refPos, bool includeChildren) =>
        FindNearestPreferringIdle(Available(includeChildren).Where(static character => character.Food is null), refPos);

    /// <summary>Returns the nearest visible character, or null. Includes characters who are cooking or washing.</summary>
    public KitchenCharacter? GetClosestAvailableCharacter(Vector3 refPos, bool includeChildren, bool includeCaracterHoldingItem) =>
        Available(includeChildren).Where(character => includeCaracterHoldingItem || character.Food is null)
            .MinBy(character => Vector3.DistanceSquared(refPos, character.Transform.Position));

    /// <summary>
    /// Returns the food place whose <see cref="KitchenActivity.FloorMark"/> is nearest to a position, or null if there is none.
    /// </summary>
    /// <param name="requireFoodItem">Whether the place must contain food.</param>
    public KitchenActivity? GetClosestActivity(Vector3 refPos, bool requireFoodItem) => KitchenActivities
        .Where(activity => !requireFoodItem || activity.Food is not null)
        .MinBy(activity => Vector3.DistanceSquared(refPos, activity.FloorMark.Position));

    /// <summary>
    /// Makes all idle characters follow an object with their eyes, until <see cref="MakeCharactersLookAwayFrom"/> is called.
    /// </summary>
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

    /// <summary>Makes all other characters watch the given character, who is cooking or washing.</summary>
    /// <param name="seconds">Duration in seconds.</param>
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
