using static Mobbi.FamilyCamping.CampingFunBall;

namespace Mobbi.FamilyCamping;

/// <summary>Runs the camp: each tap on the van unpacks the next thing or person, and then the children play ball.</summary>
public sealed class CampingFunController : CampingController<CampingFunController>
{
    /// <summary>How many are under the van's top; the others lie on it.</summary>
    public const int insideVanCount = 5;

    public CampingFunBall beachBall = null!;
    public List<CampingFunChild> children = [];
    public List<CampingFunHuman> parents = [];
    public CampingFunVan van = null!;

    /// <summary>In the order of unpacking.</summary>
    public List<SceneObject> sceneObjectGOs = [];

    public Transform personAndPropParent = null!;
    public ParticleSystem fartParticles = null!;
    public CampingFunSnapPeg[] canoePegs = [];

    /// <summary>Where the van is touched with its load, and without.⧉2</summary>
    public Collider vanColliderBig = null!;
    public Collider vanColliderSmall = null!;

    /// <summary>The z along which the ball game is played.</summary>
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

    IEnumerable<CampingFunHuman> Everybody => parents.Concat(children);

    IEnumerable<CampingFunChild> Players => children.Where(static child => child.CanInteractWithBall);

    Vector3 beachBallSpawnPos => new(MainCamera.EdgesAt(new(0, .2f, ballGameDepth)).Left - 1.25f, .2f, ballGameDepth);

    public void RegisterBallHolder(ICanHoldItem holder) => beachBall.Draggable.AddSnapToCharacter(holder);

    public void UnregisterBallHolder(ICanHoldItem holder) => beachBall.Draggable.RemoveSnapToCharacter(holder);

    public void PlayStartledAudio() => PlayAtVan(AudioId.Startled);

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        beachBall.Object.IsActive = true;
        if (beachBall.Transform.Parent != personAndPropParent) return;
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
        van.DriveOn([.. Everybody]);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        beachBall.Draggable.CancelDrag();
        foreach (var parent in parents) parent.StopGuitar();
        Sound.Fire(AudioId.StopLoops, Transform);
    }

    public override void HandleTimeOut()
    {
        if (isVanEmpty)
        {
            if (beachBall.GetHolder() is { } holder) holder.ThrowBallTo(beachBall, default, throwStraightUp: true);
            else Chance.Pick(children).WaveAt(MainCamera.Transform);
        }
        else if (sceneObjectsInVan.Count > insideVanCount)
        {
            van.PlayPromptAudio();
            sceneObjectsInVan.Peek().Signal();
        }
        else van.SignalTimeout();
    }

    /// <summary>Of those who can play; the earlier one wins a tie.</summary>
    public CampingFunChild? GetNearestChild(Vector3 position) =>
        Players.MinBy(child => Vector3.Distance(child.Transform.Position, position));

    protected override void Prepare()
    {
        if (beachBall.GetHolder() is not null) beachBall.Release();
        // On the van it is part of the load.
        beachBall.Object.IsActive = beachBall.Transform.Parent != personAndPropParent;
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
        foreach (var person in Everybody)
        {
            beachBall.figures.Add(person.bodyCollider);
            person.OnHumanTap += HandlePersonTap;
            person.OnRemovedFromVan += HandlePersonRemovedFromVan;
        }
    }

    void HandleVanTap()
    {
        ResetTimeout();
        if (isVanEmpty)
        {
            bool isRude = Chance.Happens(.1f);
            if (isRude) fartParticles.Play();
            PlayAtVan(isRude ? AudioId.VanFart : AudioId.VanBeep);
        }
        else if (sceneObjectsInVan.Count <= insideVanCount && !van.IsOpen) van.OpenTop();
        else
        {
            RemoveSceneObject();
            if (sceneObjectsInVan.Count == insideVanCount) AfterIfActive(2, CallFromInside);
        }
    }

    void RemoveSceneObject()
    {
        PlayAtVan(AudioId.JumpFromVan);
        sceneObjectsInVan.Dequeue().JumpFromVan(personAndPropParent);
        if (isVanEmpty) Run(CelebrateVanUnpacked());
    }

    void CallFromInside()
    {
        if (van.IsOpen) return;
        List<CampingFunHuman> callers = [.. Everybody];
        Chance.Shuffle(callers);
        foreach (var caller in callers.Take(3))
        {
            caller.SetTemporaryObjectOfInterest(MainCamera.Transform, 5, overrideCurrent: true);
            caller.SetExpression(1, HumanExpression.Happy);
            PlayAtVan(AudioId.Wave);
        }
    }

    IEnumerator<Wait> CelebrateVanUnpacked()
    {
        van.Celebrate();
        foreach (var person in Everybody) person.Celebrate(.15f);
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
        if (person.IsHoldingBall && person.CanInteractWithBall) PassBall(person);
        else if (beachBall.IsLoose && person.CanInteractWithBall) person.ChaseBall(beachBall, CampingFunChild.DefaultKickChance);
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
        catcher.SetTemporaryObjectOfInterest(beachBall.Transform, 2, overrideCurrent: true);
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
        if (beachBall.IsLost) return;
        beachBall.PlayBounceSound(false);
        var position = beachBall.Transform.Position;
        var target = position.Add(x: Chance.Happens(.5f) ? 1.5f : -1.5f);
        if (GetNearestChild(position) is { } child)
        {
            child.SetTemporaryObjectOfInterest(beachBall.Transform, 2, overrideCurrent: true);
            target = Vector3.Distance(child.Transform.Position, position) < 2.5f
                ? child.ThrowTargetPosition : (position + child.ThrowTargetPosition) / 2;
        }
        beachBall.ThrowTo(target, null, 0);
    }

    void HandleBigThrow(CampingFunChild? thrower)
    {
        PlayAtVan(AudioId.Effort);
        PlayAtVan(AudioId.Woo);
        children.Find(child => child != thrower)?.SetExpression(1.5f, HumanExpression.Surprised);
    }

    void HandleBeachBallHidden()
    {
        ResetTimeout();
        if (!didBallLandInWater) DisappointTheKids();
        didBallLandInWater = false;
        AfterIfActive(4, () =>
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

    void DisappointTheKids()
    {
        var only = Chance.Happens(.5f) ? GetNearestChild(beachBall.Transform.Position) : null;
        foreach (var child in Players.Where(child => only is null || child == only))
        {
            child.TurnTo(beachBall.Transform);
            child.Disappoint(1);
        }
    }

    void HanldeBallRevealed()
    {
        ResetTimeout();
        if (GetNearestChild(beachBall.Transform.Position) is not { } child) return;
        child.TurnTo(beachBall.Transform);
        child.Celebrate(1);
        AfterIfActive(2, () => child.ChaseBall(beachBall, chanceToKick: 0));
    }

    /// <summary>Unless the child has left by then.</summary>
    void AfterIfActive(float seconds, Action action)
    {
        Routines.RemoveAll(static routine => !routine.IsRunning);
        Routines.Add(After(seconds, action));
    }

    void PlayAtVan(string sound) => Sound.Fire(sound, van.Transform);
}
