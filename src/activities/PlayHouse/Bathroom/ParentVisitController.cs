namespace Mobbi.PlayHouse;

/// <summary>
/// Controls a parent's visits to the bathroom: mum or dad knocks, comes in and leaves again. A visit ends early if the player picks up the
/// parent.
/// </summary>
sealed class ParentVisitController : Component
{
    public BathroomController room = null!;
    public BathroomCharacter mom = null!;
    public BathroomCharacter dad = null!;
    public SoundClip knockClip = null!;
    public SoundClip urgentKnockClip = null!;

    /// <summary>Off-screen point on the right, where parents enter and leave.</summary>
    public Transform parentStageRight = null!;

    /// <summary>Parent who is currently visiting the bathroom, or null.</summary>
    public BathroomCharacter? Parent { get; private set; }

    public void SendParentToBath()
    {
        var parent = ActivateParent();
        parent.StartTask(task => ParentEntersToBathScenario(task, parent));
    }

    /// <summary>Places a random parent off-screen, and returns the parent.</summary>
    BathroomCharacter ActivateParent()
    {
        var parent = GameRandom.Happens(.5f) ? mom : dad;
        Parent = parent;
        parent.Transform.SetPose(parentStageRight.Position, parentStageRight.Rotation);
        parent.Object.IsActive = true;
        parent.voice.Preload();
        return parent;
    }

    IEnumerator<Wait> ParentEntersToBathScenario(CharacterTask task, BathroomCharacter parent)
    {
        const float EntryDelay = 2;
        const float GreetingSeconds = 1.4f;
        const float AnswerSeconds = 1.4f;
        var kid = room.kid;
        room.PlayAudio(knockClip);
        yield return Wait.Seconds(knockClip.Duration() + EntryDelay);
        yield return task.Step(onComplete => parent.WalkToSpot(room.spots.Stool, onComplete));
        parent.TurnTo(kid.Transform);
        parent.Greet(kid.HeadTransform);
        yield return Wait.Seconds(GreetingSeconds);
        kid.SetTemporaryObjectOfInterest(parent.HeadTransform, timeOut: 5, overrideCurrent: true);
        if (kid.State == BathroomCharacterState.InBath) kid.Sing(parent.HeadTransform);
        yield return Wait.Seconds(AnswerSeconds);
        yield return Wait.While(() => parent.isPerformingInteraction);
        parent.HopToSpot(room.spots.Stool);
    }

    public void SendParentToToilet()
    {
        var parent = ActivateParent();
        parent.StartTask(task => ParentEntersToUseTheToiletScenario(task, parent));
    }

    IEnumerator<Wait> ParentEntersToUseTheToiletScenario(CharacterTask task, BathroomCharacter parent)
    {
        const float QuestionDelay = 1;
        const float QuestionSeconds = 1;
        room.PlayAudio(knockClip);
        yield return Wait.Seconds(knockClip.Duration() + QuestionDelay);
        room.kid.Question(parent.HeadTransform);
        yield return Wait.Seconds(QuestionSeconds);
        parent.Urgent();
        room.PlayAudio(urgentKnockClip);
        yield return task.GoTo(room.spots.Toilet.StandbyPoint.Position);
        parent.HaveToPee();
    }

    public void SendParentAway()
    {
        if (Parent is { } parent) parent.StartTask(task => MakeParentLeave(task, parent));
    }

    IEnumerator<Wait> MakeParentLeave(CharacterTask task, BathroomCharacter parent)
    {
        parent.DeOccupyCurrentSpot();
        yield return task.GoTo(parentStageRight.Position);
        room.CancelTimeOut();
        Parent = null;
        parent.LetGo();
        parent.Object.IsActive = false;
    }
}
