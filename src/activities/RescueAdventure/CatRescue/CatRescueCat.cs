namespace Mobbi.RescueAdventure;

/// <summary>
/// Cat stuck in the tree. It jumps down from pillar to pillar as far as the player has built the staircase, and finally from the ground
/// into the kid's arms.
/// </summary>
public sealed class CatRescueCat : Animal
{
    /// <summary>Distance at which the cat leaps into the kid's arms, in units.</summary>
    const float LeapDistance = 1.5f;

    /// <summary>Maximum deviation from the direction of the player at which the cat counts as facing the player, in degrees.</summary>
    const float MaxFacingError = 10;

    /// <summary>Time for which the cat celebrates before it jumps down, in seconds.</summary>
    const float HappyTime = 1.5f;

    const float SadTime = 3;

    /// <summary>Time after a tap during which the cat ignores further taps, in seconds.</summary>
    const float TapCooldown = 2;

    static readonly Vector3 towardsViewer = -Vector3.UnitZ;

    public CatRescueKid kid = null!;

    public CatRescueDog dog = null!;

    public GrowingTree tree = null!;

    public SoundClip negativeClip = null!;
    public SoundClip happyClip = null!;
    public SoundClip meowClip = null!;
    public SoundClip chasedByDogClip = null!;
    public SoundClip scaredClip = null!;
    public SoundClip hopAlongClip = null!;

    /// <summary>Notes played as the cat jumps down the staircase, from the lowest step to the highest.</summary>
    public SoundClip[] jupmProgressClips = [];

    readonly CatJumps jumps;
    readonly TreeClimb climb;
    Coroutine? movement;
    Coroutine? reaction;
    double nextTapTime;
    bool isHappy;
    Vector3 startPosition;
    Quaternion startRotation;

    public CatRescueCat()
    {
        jumps = new(this);
        climb = new(this, jumps);
    }

    /// <summary>Whether the cat is sitting in the tree or about to land there.</summary>
    public bool IsOnTree { get; private set; }

    /// <summary>Whether the cat still has to be rescued.</summary>
    public bool IsTrapped { get; private set; } = true;

    /// <summary>Always false. A draggable cat would get in the way of pillars dragged from the cloud menu above it.</summary>
    public override bool CanBeDragged => false;

    public bool IsMoving => movement is { IsRunning: true };

    /// <summary>Height of the cat above the ground, in brick layers.</summary>
    int Tier => (int)MathF.Round((Transform.Position.Y - floorLevel) / Grid.LayerHeight);

    static CatRescueGameController Game => CatRescueGameController.Instance;

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (IsMoving || !IsTrapped || Time.Now < nextTapTime) return;
        nextTapTime = Time.Now + TapCooldown;
        SetTriggerBriefly(GameRandom.Happens(.5f) ? "Tap" : "Happy", resetAfter: .2f);
        PlayOnce(meowClip);
    }

    public override void OnPointerClick(PointerEvent eventData) { }

    public void WelcomeIntro() => animator.SetTrigger("Happy");

    public override void FreakOut(Transform freakSourceTransform)
    {
        SetTriggerBriefly("Freak", resetAfter: .3f);
        PlayDelayed(scaredClip, delay: .2f);
    }

    public void GentleFreak()
    {
        SetTriggerBriefly("Startled", resetAfter: .3f);
        PlayDelayed(scaredClip, delay: .3f);
    }

    /// <summary>
    /// Makes the cat celebrate and then jump down the staircase as far as it can. Called when the player has placed a pillar correctly.
    /// </summary>
    public void CorrectDrag()
    {
        if (IsMoving || !IsTrapped || isHappy) return;
        isHappy = true;
        PlayReaction("Happy", HappyTime, happyClip);
        kid.HappyReact();
    }

    public void IncorrectDrag()
    {
        if (IsMoving || !IsTrapped || isHappy) return;
        PlayReaction("Sad", SadTime, negativeClip);
        kid.NegativeReact();
    }

    /// <summary>Moves the cat back to its initial place beside the kid immediately and stops its current action.</summary>
    public void PlaceBesideKid()
    {
        StopActions();
        Transform.SetPose(startPosition, startRotation);
        IsOnTree = false;
    }

    /// <summary>Moves the cat to the top of the tree immediately and stops its current action.</summary>
    public void PlaceOnTree()
    {
        StopActions();
        Transform.Parent = null;
        Transform.SetPose(tree.Top, Angle.LookRotation(towardsViewer));
        IsOnTree = true;
        IsTrapped = true;
        // The cat tries to jump down, because the player may already have built some of the steps.
        After(ref reaction, HappyTime, TryAdvance);
    }

    /// <summary>Makes the cat flee from the dog to the top of the tree.</summary>
    public void ClimbOnTree()
    {
        IsTrapped = true;
        reaction?.Stop();
        isHappy = false;
        Restart(ref movement, Climb());
    }

    /// <summary>Makes the cat jump down the staircase until a step is missing.</summary>
    public void TryAdvance()
    {
        if (!IsMoving && IsTrapped) Restart(ref movement, ClimbDown());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        startPosition = Transform.Position;
        startRotation = Transform.Rotation;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }

    void StopActions()
    {
        movement?.Stop();
        reaction?.Stop();
        isHappy = false;
    }

    void PlayReaction(string trigger, float seconds, SoundClip clip)
    {
        SetTriggerBriefly(trigger, resetAfter: .3f);
        PlayOnce(clip);
        After(ref reaction, seconds, () =>
        {
            isHappy = false;
            TryAdvance();
        });
    }

    IEnumerator<Wait> ClimbDown()
    {
        kid.Encourage();
        while (Tier > 1)
        {
            int nextTier = Tier - 1;
            var nextPillar = Game.AllBases.Find(pillar => pillar.Tier == nextTier);
            // If the next pillar is missing, the cat turns to the player, and then looks for the pillar once more.
            if (nextPillar is not null) yield return JumpToPillar(nextPillar);
            else if (IsFacingViewer()) yield break;
            else yield return Wait.For(TurnToViewer());
            kid.Encourage();
        }
        PlayOnce(jupmProgressClips[0]);
        yield return JumpToGround();
        IsTrapped = false;
        yield return Wait.For(GoToKid());
    }

    IEnumerator<Wait> TurnToViewer()
    {
        yield return Wait.Seconds(1);
        yield return jumps.JumpTo(Transform.Position, facing: towardsViewer);
    }

    bool IsFacingViewer() => Angle.Between(Transform.Forward, towardsViewer) <= MaxFacingError;

    Coroutine JumpToPillar(StackedBricksPillar pillar)
    {
        IsOnTree = false;
        PlayOnce(jupmProgressClips[Math.Min(Tier, jupmProgressClips.Length) - 1]);
        return jumps.JumpTo(pillar.Top);
    }

    /// <summary>Makes the cat jump from the lowest step of the staircase to the ground, on the side where the kid is.</summary>
    Coroutine JumpToGround()
    {
        var kidPosition = kid.Transform.Position;
        float sideOffset = kidPosition.X < Transform.Position.X ? -CatJumps.HopLength : 0;
        return jumps.JumpTo(new(Transform.Position.X + sideOffset, floorLevel, kidPosition.Z));
    }

    IEnumerator<Wait> GoToKid()
    {
        while (GetOffsetToKid().Length() > LeapDistance)
        {
            PlayOnce(hopAlongClip);
            yield return jumps.JumpTo(Transform.Position + GetOffsetToKid().Normalized() * CatJumps.HopLength);
        }
        SetTemporaryObjectOfInterest(kid.HeadTransform, timeOut: 5, overrideCurrent: true);
        kid.CatchCat(CatJumps.Duration);
        yield return jumps.JumpTo(kid.catParent.Position, facing: Transform.Forward.With(y: 0));
    }

    Vector3 GetOffsetToKid() => (kid.Transform.Position - Transform.Position).With(y: 0);

    IEnumerator<Wait> Climb()
    {
        PlayOnce(chasedByDogClip);
        yield return Wait.For(climb.HopRoundTrunk());
        bool needsTwoLeaps = tree.CurrentTier >= 3;
        if (needsTwoLeaps) yield return climb.LeapHalfwayUp();
        IsOnTree = true;
        yield return jumps.JumpTo(tree.Top, facing: towardsViewer);
        SetTemporaryObjectOfInterest(dog.HeadTransform, timeOut: 3, overrideCurrent: true);
    }
}
