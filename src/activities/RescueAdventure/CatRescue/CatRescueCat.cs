namespace Mobbi.RescueAdventure;

/// <summary>
/// Waits in the tree, and comes down step by step as soon as there is a next one. On the ground it hops into the kid's arms. Nobody can
/// carry it.
/// </summary>
public sealed class CatRescueCat : Animal
{
    const float JumpDuration = .4f;
    const float JumpHeight = .75f;

    /// <summary>Units of a hop along the ground.</summary>
    const float Hop = 1.5f * Grid.PegSpacing;

    /// <summary>Within this distance of the kid it leaps.</summary>
    const float LeapDistance = 1.5f;

    const float HappyTime = 1.5f;
    const float SadTime = 3;
    const float TapTime = 2;

    public CatRescueKid kid = null!;

    public CatRescueDog dog = null!;

    public GrowingTree tree = null!;

    public SoundClip negativeClip = null!;
    public SoundClip happyClip = null!;
    public SoundClip meowClip = null!;
    public SoundClip chasedByDogClip = null!;
    public SoundClip scaredClip = null!;
    public SoundClip hopAlongClip = null!;

    /// <summary>A note for each step, the lowest first.</summary>
    public SoundClip[] jupmProgressClips = [];

    Coroutine? movement;
    Coroutine? reaction;
    double nextTapTime;
    bool isHappy;

    /// <summary>It sits on the top, or is on its way up.</summary>
    public bool IsOnTree { get; private set; }

    /// <summary>It has to be rescued.</summary>
    public bool IsTrapped { get; private set; } = true;

    /// <summary>It may sit right below the cloud, where a finger wants a pillar.</summary>
    public override bool CanBeDragged => false;

    public bool IsMoving => movement is { IsRunning: true };

    /// <summary>Height above the ground in bricks.</summary>
    int Level => (int)MathF.Round((Transform.Position.Y - floorLevel) / Grid.Layer);

    static CatRescueGameController Game => CatRescueGameController.Instance;

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (IsMoving || !IsTrapped || Time.Now < nextTapTime) return;
        nextTapTime = Time.Now + TapTime;
        Trigger(Chance.Happens(.5f) ? "Tap" : "Happy", .2f);
        PlayOnce(meowClip);
    }

    public override void OnPointerClick(PointerEvent eventData) { }

    public void WelcomeIntro() => animator.SetTrigger("Happy");

    public override void FreakOut(Transform freakSourceTransform)
    {
        Trigger("Freak", .3f);
        PlayDelayed(scaredClip, .2f);
    }

    public void GentleFreak()
    {
        Trigger("Startled", .3f);
        PlayDelayed(scaredClip, .3f);
    }

    /// <summary>There is a step more.</summary>
    public void CorrectDrag()
    {
        if (IsMoving || !IsTrapped || isHappy) return;
        isHappy = true;
        React("Happy", HappyTime, happyClip);
        kid.HappyReact();
    }

    public void IncorrectDrag()
    {
        if (IsMoving || !IsTrapped || isHappy) return;
        React("Sad", SadTime, negativeClip);
        kid.NegativeReact();
    }

    /// <summary>Sits on the tree at once, whatever it was about.</summary>
    public void Rest()
    {
        movement?.Stop();
        reaction?.Stop();
        isHappy = false;
        Transform.Parent = null;
        Transform.SetPose(tree.Top, Angle.LookRotation(-Vector3.UnitZ));
        IsOnTree = true;
        IsTrapped = true;
        // Steps that are there already wait for it.
        After(ref reaction, HappyTime, TryAdvance);
    }

    /// <summary>Runs from the dog, and round the tree up to its top.</summary>
    public void ClimbOnTree()
    {
        IsTrapped = true;
        reaction?.Stop();
        isHappy = false;
        Restart(ref movement, Climb());
    }

    /// <summary>Comes down as far as it can.</summary>
    public void TryAdvance()
    {
        if (!IsMoving && IsTrapped) Restart(ref movement, ComeDown());
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }

    void React(string trigger, float seconds, SoundClip clip)
    {
        Trigger(trigger, .3f);
        PlayOnce(clip);
        After(ref reaction, seconds, () =>
        {
            isHappy = false;
            TryAdvance();
        });
    }

    IEnumerator<Wait> ComeDown()
    {
        while (true)
        {
            kid.Encourage();
            int level = Level;
            if (level <= 1) break;
            if (Game.AllBases.Find(pillar => pillar.Tier == level - 1) is not { } next)
            {
                if (Angle.Between(Transform.Forward, -Vector3.UnitZ) <= 10) yield break;
                yield return Wait.Seconds(1);
                yield return Jump(Transform.Position, -Vector3.UnitZ);
                continue;
            }
            IsOnTree = false;
            PlayOnce(jupmProgressClips[Math.Min(level, jupmProgressClips.Length) - 1]);
            yield return Jump(next.Top, next.Top - Transform.Position);
        }
        PlayOnce(jupmProgressClips[0]);
        var target = kid.Transform.Position;
        float sideOffset = target.X < Transform.Position.X ? -Hop : 0;
        yield return JumpTo(new(Transform.Position.X + sideOffset, floorLevel, target.Z));
        IsTrapped = false;
        yield return Wait.For(GoToKid());
    }

    IEnumerator<Wait> GoToKid()
    {
        Vector3 Way() => (kid.Transform.Position - Transform.Position).With(y: 0);
        while (Way().Length() > LeapDistance)
        {
            PlayOnce(hopAlongClip);
            yield return JumpTo(Transform.Position + Way().Normalized() * Hop);
        }
        SetTemporaryObjectOfInterest(kid.HeadTransform, 5, true);
        kid.CatchCat(JumpDuration);
        yield return Jump(kid.catParent.Position, Transform.Forward);
    }

    IEnumerator<Wait> Climb()
    {
        const float Quick = .33f;
        const float Flat = .5f;
        const float Brisk = .67f;
        var foot = tree.Transform.Position;
        PlayOnce(chasedByDogClip);
        yield return JumpTo(new(Transform.Position.X, floorLevel, foot.Z - Grid.PegSpacing), Quick, Flat);
        float from = Transform.Position.X;
        float way = foot.X + Grid.PegSpacing - from;
        int hops = Math.Max((int)(MathF.Abs(way) / Hop), 1);
        for (int i = 1; i <= hops; i++)
        {
            PlayOnce(hopAlongClip);
            yield return JumpTo(new(from + way * i / hops, floorLevel, foot.Z - Grid.PegSpacing), Brisk, Brisk);
        }
        yield return JumpTo(new(foot.X + Grid.PegSpacing, floorLevel, foot.Z + Grid.PegSpacing), Brisk, Brisk);
        yield return JumpTo(new(foot.X, floorLevel, foot.Z + Grid.PegSpacing), Brisk, Brisk);
        // A high tree takes two leaps.
        if (tree.CurrentTier >= 3) yield return Jump(Vector3.Lerp(foot, tree.Top, .5f).Add(z: Grid.PegSpacing / 2), new(0, 1, -.01f));
        IsOnTree = true;
        yield return Jump(tree.Top, -Vector3.UnitZ);
        SetTemporaryObjectOfInterest(dog.HeadTransform, 3, true);
    }

    Coroutine JumpTo(Vector3 target, float quicker = 1, float flatter = 1) => Jump(target, target - Transform.Position, quicker, flatter);

    Coroutine Jump(Vector3 target, Vector3 facing, float quicker = 1, float flatter = 1)
    {
        var from = Transform.Position;
        var rotation = Transform.Rotation;
        var turn = Angle.LookRotation(facing.Y > .9f ? facing : facing.With(y: 0));
        animator.SetTrigger("Jump");
        return Over(JumpDuration * quicker, progress =>
        {
            Transform.Position = Curves.Throw(from, target, JumpHeight * flatter, progress);
            Transform.Rotation = Quaternion.Slerp(rotation, turn, progress);
        });
    }
}
