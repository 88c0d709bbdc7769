using static Mobbi.FamilyCamping.CampingFunBall;

namespace Mobbi.FamilyCamping;

/// <summary>Controller of the camp sub-scene. Each tap on the van unpacks the next object or person. Then the children play ball.</summary>
public sealed class CampingFunController : CampingController<CampingFunController>
{
    /// <summary>Number of objects and people inside the van. All others are on its roof.</summary>
    public const int insideVanCount = 5;

    const float BallReturnDelay = 4;

    public CampingFunBall beachBall = null!;
    public List<CampingFunChild> children = [];
    public List<CampingFunHuman> parents = [];
    public CampingFunVan van = null!;

    /// <summary>Objects and people in the van, in the order in which they are unpacked.</summary>
    public List<SceneObject> sceneObjectGOs = [];

    /// <summary>Parent of all objects and people that have been unpacked from the van.</summary>
    public Transform personAndPropParent = null!;

    public ParticleSystem fartParticles = null!;

    /// <summary>Pegs on the seats of the canoe at the camp.</summary>
    public CampingFunSnapPeg[] canoePegs = [];

    /// <summary>Collider of the loaded van, which includes the load on the roof.</summary>
    public Collider vanColliderBig = null!;

    /// <summary>Collider of the empty van.</summary>
    public Collider vanColliderSmall = null!;

    /// <summary>Z coordinate of the line along which the children play ball, in units.</summary>
    public float ballGameDepth;

    readonly Queue<ICampingFunSceneObject> sceneObjectsInVan = [];
    bool hasVanDrivenOn;
    bool didBallLandInWater;

    public static class AudioId
    {
        public const string JumpFromVan = "Jump";
        public const string VanBeep = "VanBeep";
        public const string VanFart = "VanSmokeFart";
        public const string VanDoorOpen = "VanDoorOpen";
        public const string VanDoorClose = "VanDoorClose";
        public const string Woo = "VanWoooVO";
        public const string Effort = "EffortVO";
        public const string Startled = "VanStartledVO";
        public const string Wave = "VanWaveVO";
        public const string TimeOutPrompt = "Prompt";
        public const string TeapotWhistle = "TeaPotWhistle";
        public const string StoolWobble = "StoolWobble";
        public const string GuitarStrum = "UkePrompt";
        public const string BrickClick = "BrickClick";
        public const string BrickUnclick = "BrickUnClick";
        public const string StopLoops = "StopAllLoops";
    }

    public bool isVanEmpty => sceneObjectsInVan.Count == 0;

    bool IsNextLoadOnRoof => sceneObjectsInVan.Count > insideVanCount;

    // Whether the beach ball has been unpacked and no child holds it.
    bool IsBallOnPitch => beachBall.Transform.Parent == personAndPropParent;

    IEnumerable<CampingFunHuman> AllCharacters => parents.Concat(children);

    IEnumerable<CampingFunChild> Players => children.Where(static child => child.CanInteractWithBall);

    // Position outside the left edge of the view, at which the lost beach ball comes back into play.
    Vector3 beachBallSpawnPos
    {
        get
        {
            const float Height = .2f;
            const float DistanceFromView = 1.25f;
            float leftEdge = MainCamera.GetEdges(new(0, Height, ballGameDepth)).Left;
            return new(leftEdge - DistanceFromView, Height, ballGameDepth);
        }
    }

    public void RegisterBallHolder(ICanHoldItem holder) => beachBall.Draggable.AddSnapToCharacter(holder);

    public void UnregisterBallHolder(ICanHoldItem holder) => beachBall.Draggable.RemoveSnapToCharacter(holder);

    public void PlayStartledAudio() => PlayVanSound(AudioId.Startled);

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        beachBall.Object.IsActive = true;
        if (!IsBallOnPitch) return;
        if (!beachBall.IsLost) beachBall.Init();
        if (Players.RandomElement() is not { } child) return;
        beachBall.Init();
        child.AssignItem(beachBall);
        AfterIfActive(1, () => child.ThrowBallTo(beachBall, default, throwStraightUp: true));
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (beachBall.IsLost) HandleBeachBallHidden();
        if (hasVanDrivenOn) return;
        hasVanDrivenOn = true;
        van.DriveOn([.. AllCharacters]);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        beachBall.Draggable.CancelDrag();
        foreach (var parent in parents) parent.StopGuitar();
        Sound.RaiseEvent(AudioId.StopLoops, Transform);
    }

    public override void HandleTimeOut()
    {
        if (isVanEmpty)
        {
            PromptWithChild();
            return;
        }
        if (!IsNextLoadOnRoof)
        {
            van.SignalTimeout();
            return;
        }
        van.PlayPromptAudio();
        sceneObjectsInVan.Peek().Signal();
    }

    /// <summary>Returns the child nearest to a position that can play with the ball, or null.</summary>
    public CampingFunChild? GetNearestChild(Vector3 position) =>
        Players.MinBy(child => Vector3.Distance(child.Transform.Position, position));

    protected override void Prepare()
    {
        if (beachBall.GetHolder() is not null) beachBall.Release();
        // Hide the ball only if it is on the pitch. On the van, it stays visible.
        beachBall.Object.IsActive = !IsBallOnPitch;
        foreach (var child in children.Where(child => child.Transform.Parent == personAndPropParent)) child.Init();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        vanColliderSmall.IsEnabled = false;
        foreach (var sceneObject in sceneObjectGOs) sceneObjectsInVan.Enqueue(sceneObject.Require<ICampingFunSceneObject>());
        van.OnTap += HandleVanTap;
        beachBall.OnHidden += HandleBeachBallHidden;
        beachBall.OnTap += HandleBallTap;
        beachBall.OnBigThrow += HandleBigThrow;
        beachBall.OnRevealed += HanldeBallRevealed;
        beachBall.OnLandInWater += HandleBallInWater;
        foreach (var person in AllCharacters)
        {
            beachBall.figures.Add(person.bodyCollider);
            person.OnHumanTap += HandlePersonTap;
            person.OnRemovedFromVan += HandlePersonRemovedFromVan;
        }
    }

    void PromptWithChild()
    {
        if (beachBall.GetHolder() is { } holder) holder.ThrowBallTo(beachBall, default, throwStraightUp: true);
        else GameRandom.Pick(children).WaveAt(MainCamera.Transform);
    }

    void HandleVanTap()
    {
        ResetTimeout();
        if (isVanEmpty)
        {
            HonkOrFart();
            return;
        }
        if (!IsNextLoadOnRoof && !van.IsOpen)
        {
            van.OpenTop();
            return;
        }
        RemoveSceneObject();
        if (sceneObjectsInVan.Count == insideVanCount) AfterIfActive(2, MakeFamilyCall);
    }

    void HonkOrFart()
    {
        const float FartProbability = .1f;
        bool isFart = GameRandom.Happens(FartProbability);
        if (isFart) fartParticles.Play();
        PlayVanSound(isFart ? AudioId.VanFart : AudioId.VanBeep);
    }

    void RemoveSceneObject()
    {
        PlayVanSound(AudioId.JumpFromVan);
        sceneObjectsInVan.Dequeue().JumpFromVan(personAndPropParent);
        if (isVanEmpty) RunCoroutine(CelebrateVanUnpacked());
    }

    // Makes three people in the closed van smile at the camera and call, to prompt the player to open the van.
    void MakeFamilyCall()
    {
        if (van.IsOpen) return;
        List<CampingFunHuman> callers = [.. AllCharacters];
        GameRandom.Shuffle(callers);
        foreach (var caller in callers.Take(3))
        {
            caller.SetTemporaryObjectOfInterest(MainCamera.Transform, timeOut: 5, overrideCurrent: true);
            caller.SetExpression(1, HumanExpression.Happy);
            PlayVanSound(AudioId.Wave);
        }
    }

    IEnumerator<Wait> CelebrateVanUnpacked()
    {
        van.Celebrate();
        foreach (var person in AllCharacters) person.Celebrate(CampingFunHuman.TriggerTimeout);
        yield return Wait.Seconds(1);
        van.CloseTop();
        vanColliderSmall.IsEnabled = true;
        vanColliderBig.IsEnabled = false;
        foreach (var parent in parents) parent.AddSnapPegs(canoePegs);
        GetNearestChild(beachBall.Transform.Position)?.ChaseBall(beachBall, CampingFunChild.DefaultKickChance);
    }

    void HandlePersonRemovedFromVan(CampingFunHuman person)
    {
        if (person.Seat is null) (person as CampingFunChild)?.Register();
        if (!isVanEmpty) person.PerformRandomTapEvent();
    }

    void HandlePersonTap(CampingFunHuman person)
    {
        ResetTimeout();
        if (!person.CanInteractWithBall) person.PerformRandomTapEvent();
        else if (person.IsHoldingBall) PassBall(person);
        else if (beachBall.IsLoose) person.ChaseBall(beachBall, CampingFunChild.DefaultKickChance);
        else person.PerformRandomTapEvent();
    }

    void PassBall(CampingFunHuman thrower)
    {
        if (Players.Where(child => child != thrower).RandomElement() is not { } catcher)
        {
            thrower.ThrowBallTo(beachBall, default, throwStraightUp: true);
            return;
        }
        catcher.TurnTo(thrower.Transform);
        catcher.SetTemporaryObjectOfInterest(beachBall.Transform, timeOut: 2, overrideCurrent: true);
        thrower.TurnTo(catcher.Transform, () => thrower.ThrowBallTo(beachBall, catcher.ThrowTargetPosition, throwStraightUp: false));
    }

    void HandleBallTap()
    {
        ResetTimeout();
        if (beachBall.GetHolder() is { } holder)
        {
            if (holder.State == CampingFunChild.ChildState.None) HandlePersonTap(holder);
            return;
        }
        if (!beachBall.IsLost) BounceBall();
    }

    // Throws the beach ball to the nearest child, or halfway if the child is too far away. If no child can play, the ball hops to the left
    // or right.
    void BounceBall()
    {
        beachBall.PlayBounceSound(overrideVolume: false);
        var position = beachBall.Transform.Position;
        var child = GetNearestChild(position);
        var target = ChooseBounceTarget(position, child);
        child?.SetTemporaryObjectOfInterest(beachBall.Transform, timeOut: 2, overrideCurrent: true);
        beachBall.ThrowTo(target, thrower: null, chanceOfMisthrow: 0);
    }

    static Vector3 ChooseBounceTarget(Vector3 position, CampingFunChild? child)
    {
        const float HopDistance = 1.5f;
        const float MaxPassDistance = 2.5f;
        float hop = GameRandom.Happens(.5f) ? HopDistance : -HopDistance;
        if (child is null) return position.Add(x: hop);
        bool isNear = Vector3.Distance(child.Transform.Position, position) < MaxPassDistance;
        return isNear ? child.ThrowTargetPosition : (position + child.ThrowTargetPosition) / 2;
    }

    void HandleBigThrow(CampingFunChild? thrower)
    {
        PlayVanSound(AudioId.Effort);
        PlayVanSound(AudioId.Woo);
        children.Find(child => child != thrower)?.SetExpression(1.5f, HumanExpression.Surprised);
    }

    void HandleBeachBallHidden()
    {
        ResetTimeout();
        // If the ball fell into the river, the children have already reacted.
        if (!didBallLandInWater) DisappointTheKids();
        didBallLandInWater = false;
        AfterIfActive(BallReturnDelay, () =>
        {
            if (beachBall.IsLost) beachBall.ReappearAt(beachBallSpawnPos, new(10, 0, 0));
        });
    }

    void HandleBallInWater()
    {
        ResetTimeout();
        didBallLandInWater = true;
        DisappointTheKids();
    }

    // Makes children react sadly to a lost ball: either all children who play or only the nearest one.
    void DisappointTheKids()
    {
        var onlyChild = GameRandom.Happens(.5f) ? GetNearestChild(beachBall.Transform.Position) : null;
        foreach (var child in Players.Where(child => onlyChild is null || child == onlyChild))
        {
            child.TurnTo(beachBall.Transform);
            child.Disappoint(triggerTimeout: 1);
        }
    }

    void HanldeBallRevealed()
    {
        ResetTimeout();
        if (GetNearestChild(beachBall.Transform.Position) is not { } child) return;
        child.TurnTo(beachBall.Transform);
        child.Celebrate(triggerTimeout: 1);
        AfterIfActive(2, () => child.ChaseBall(beachBall, chanceToKick: 0));
    }

    /// <summary>Calls an action after a delay in seconds, unless the player leaves the camp before that.</summary>
    void AfterIfActive(float seconds, Action action)
    {
        Routines.RemoveAll(static routine => !routine.IsRunning);
        Routines.Add(After(seconds, action));
    }

    void PlayVanSound(string sound) => Sound.RaiseEvent(sound, van.Transform);
}
