using Toybox.Toys.Effects;

namespace Mobbi.WorldAnimals;

/// <summary>
/// A game of pairs behind the doors of a pagoda. Who stands behind a door is decided when it is first opened: at first there is always
/// somebody new, and later doors give another chance at somebody whom the child has already seen.
/// </summary>
public sealed class MatchingPairGameController : Component
{
    /// <summary>Seconds for which two opened doors stay open.</summary>
    const float TurnTime = 4;

    static readonly WorldSingleton<MatchingPairGameController> instances = new();

    readonly List<int> propIndexesDeck = [];
    readonly List<int> propIndexesDeckCopy = [];
    MatchingGameProp[] matchingGamePropsCopies = [];
    Coroutine? turn;
    Coroutine? incentive;
    Coroutine? stroke;
    Coroutine? fireworks;
    int revealedCounter;
    int pairCounter;
    bool isResetting;

    /// <summary>Two for each animal.</summary>
    public PagodaDoor[] pagodaDoors = [];

    /// <summary>One of each kind, asleep. Its double is made here.</summary>
    public MatchingGameProp[] matchingGameProps = [];

    /// <summary>Until so many have been seen, each turn begins with somebody new.</summary>
    public int difficulty;

    public Monkey monkey = null!;
    public Panda babyPanda = null!;
    public Panda adultPanda = null!;

    /// <summary>They look at whoever comes to light, and start at the gong.</summary>
    public Animal[] otherSceneAnimals = [];

    public Gong gong = null!;
    public SoundSource aSource = null!;
    public SoundClip tapDoorPromptClip = null!;
    public SoundClip mismatchedSfx = null!;
    public SoundClip[] matchedClips = [];
    public SoundClip[] fireworksHisses = [];
    public SoundClip[] fireworkBangs = [];

    /// <summary>Where fireworks go off, from here.</summary>
    public Bounds fireworkBounds;

    public Gradient fireworksColours = new(Palette.Milk);

    public static MatchingPairGameController? Instance => instances.Current;

    /// <summary>The first door of the turn.</summary>
    public PagodaDoor? DoorToMatch { get; private set; }

    /// <summary>Those who react to a pair take turns: every second one has the last word.</summary>
    internal int ReactionCount { get; set; }

    /// <summary>When any door was last heard to shut.</summary>
    internal double TimeOfLastCloseAudio { get; set; } = double.NegativeInfinity;

    public bool IsAllDoorMatched() => Array.TrueForAll(pagodaDoors, static door => door.IsMatched);

    public bool UserStartedGame() => Array.Exists(pagodaDoors, static door => door.MatchingGameProp is not null);

    public void NewGame()
    {
        fireworks?.Stop();
        isResetting = false;
        propIndexesDeck.Clear();
        propIndexesDeck.AddRange(Enumerable.Range(0, matchingGameProps.Length));
        Chance.Shuffle(propIndexesDeck);
        propIndexesDeckCopy.Clear();
        propIndexesDeckCopy.AddRange(propIndexesDeck);
        foreach (var door in pagodaDoors)
        {
            door.MatchingGameProp = null;
            door.Close();
            door.IsMatched = false;
        }
        DoorToMatch = null;
        foreach (var prop in matchingGameProps.Concat(matchingGamePropsCopies)) prop.Hide();
        StopSpectators();
        revealedCounter = 0;
    }

    public void ClosedDoorTapped(PagodaDoor door)
    {
        // The doors are on their way to the next game.
        if (isResetting) return;
        if (DoorToMatch is null) NewTurn();
        door.Open();
        bool isFirst = DoorToMatch is null;
        if (door.MatchingGameProp is null) Reveal(door, isFirst);
        if (isFirst) DoorToMatch = door;
        else Compare(DoorToMatch!, door);
        MakeSpectatorsLookAt(door.MatchingGameProp!.HeadTransform);
    }

    public void OpenDoorTapped(PagodaDoor door)
    {
        DoorTapIncentive();
        door.MatchingGameProp?.ReactToTap();
    }

    /// <summary>Somebody who has not been seen yet.</summary>
    public void RevealNextNew(PagodaDoor door)
    {
        door.MatchingGameProp = matchingGameProps[propIndexesDeck[0]];
        propIndexesDeck.RemoveAt(0);
        revealedCounter++;
    }

    /// <summary>The double of one of those who have been seen alone.</summary>
    public void RevealNextRandomCopy(PagodaDoor door, bool includeLastRevealed)
    {
        int seenAlone = propIndexesDeckCopy.Count - propIndexesDeck.Count;
        int count = seenAlone - (includeLastRevealed ? 0 : 1);
        if (count > 1) propIndexesDeckCopy.ShuffleRange(0, count - 1);
        door.MatchingGameProp = matchingGamePropsCopies[propIndexesDeckCopy[0]];
        propIndexesDeckCopy.RemoveAt(0);
    }

    /// <summary>Unless all is found, doors without a pair shut.</summary>
    public void NewTurn()
    {
        if (IsAllDoorMatched()) return;
        DoorToMatch = null;
        turn?.Stop();
        foreach (var door in pagodaDoors)
            if (door is { IsOpen: true, IsMatched: false }) door.Close();
    }

    public void NewTurn(float delay)
    {
        DoorToMatch = null;
        if (IsAllDoorMatched()) return;
        After(ref turn, delay, NewTurn);
    }

    public void GongTapped()
    {
        // Struck again meanwhile, it ends them no later.
        After(.7f, () => fireworks?.Stop());
        Restart(ref stroke, StrikeGong());
    }

    public void DoFireworks() => Restart(ref fireworks, Fireworks());

    /// <summary>Shuts the doors one after the other and deals anew.</summary>
    public void ResetGame() => Restart(ref turn, ShutAndDeal());

    /// <summary>Closed doors rattle, one after the other.</summary>
    public void DoorTapIncentive() => Run(RattleDoors());

    /// <summary>The same again and again, until a door has been opened.</summary>
    public void StartGameIncentive() => Restart(ref incentive, RattleUntilStarted());

    public Vector3 GetRandomPosForFireworks() =>
        Transform.Position + new Vector3(
            Chance.Range(fireworkBounds.Min.X, fireworkBounds.Max.X),
            Chance.Range(fireworkBounds.Min.Y, fireworkBounds.Max.Y),
            Chance.Range(fireworkBounds.Min.Z, fireworkBounds.Max.Z));

    public Colour GetRandomColorForFireworks() => fireworksColours.Evaluate(Chance.Value);

    protected override void OnCreated() => instances.Add(this);

    protected override void OnStarted()
    {
        matchingGamePropsCopies = [.. matchingGameProps.Select(static prop => prop.Object.Copy().Require<MatchingGameProp>())];
        foreach (var (i, prop) in matchingGameProps.Index())
        {
            prop.SetMatchingIndex(i);
            matchingGamePropsCopies[i].SetMatchingIndex(i);
        }
        NewGame();
    }

    protected override void OnDestroyed() => instances.Remove(this);

    void Reveal(PagodaDoor door, bool isFirst)
    {
        int half = pagodaDoors.Length / 2;
        bool isNobodySeenAlone = propIndexesDeck.Count >= propIndexesDeckCopy.Count;
        if (revealedCounter < half && (!isFirst || difficulty >= revealedCounter) || isFirst && isNobodySeenAlone) RevealNextNew(door);
        else RevealNextRandomCopy(door, isFirst);
    }

    void Compare(PagodaDoor first, PagodaDoor second)
    {
        var prop = first.MatchingGameProp!;
        var other = second.MatchingGameProp!;
        if (prop.GetMatchingIndex() == other.GetMatchingIndex())
        {
            second.IsMatched = true;
            first.IsMatched = true;
            prop.Matched(other);
            other.Matched(prop);
            if (IsAllDoorMatched()) Restart(ref turn, Celebrate());
            aSource.PlayOneShot(matchedClips[pairCounter++ % matchedClips.Length]);
        }
        else
        {
            prop.Mismatched(other);
            other.Mismatched(prop);
            aSource.PlayOneShot(mismatchedSfx);
        }
        NewTurn(TurnTime);
    }

    void MakeSpectatorsLookAt(Transform head)
    {
        foreach (var animal in otherSceneAnimals.Append(monkey).Append(babyPanda).Append(adultPanda))
            animal.SetTemporaryObjectOfInterest(head, Chance.Range(1.25f, 2), true);
    }

    void StopSpectators()
    {
        monkey.StopCelebrating();
        babyPanda.StopCelebrating();
        adultPanda.StopCelebrating();
    }

    // A row of doors begins slowly, and then all the others follow at once.
    Wait InRow(int turn) =>
        (.2f - turn / (float)pagodaDoors.Length) / .15f is > 0 and var seconds ? Wait.Seconds(seconds) : Wait.Frame;

    IEnumerator<Wait> Celebrate()
    {
        yield return Wait.Seconds(1.5f);
        DoFireworks();
        foreach (var (i, door) in pagodaDoors.Index())
        {
            door.MatchingGameProp?.Celebrate();
            yield return InRow(i + 1);
        }
        monkey.Celebrate();
        babyPanda.Celebrate();
        adultPanda.Celebrate();
    }

    IEnumerator<Wait> Fireworks()
    {
        aSource.PlayOneShot(Chance.Pick(fireworksHisses));
        yield return Wait.Seconds(1);
        while (true)
        {
            var shell = FireworkEffects.Firework.Instantiate(Transform, Transform.PointFromWorld(GetRandomPosForFireworks()),
                isActive: false);
            shell.Require<ParticleSystem>().StartColours = [GetRandomColorForFireworks(), Tint.White];
            shell.IsActive = true;
            aSource.PlayOneShot(Chance.Pick(fireworkBangs));
            if (Chance.Range(0, 5) == 0) aSource.PlayOneShot(Chance.Pick(fireworksHisses));
            yield return Wait.Seconds(Chance.Range(.1f, 1));
        }
    }

    IEnumerator<Wait> StrikeGong()
    {
        StopSpectators();
        monkey.HitGong();
        yield return Wait.Seconds(.5f);
        gong.Bang();
        foreach (var animal in otherSceneAnimals) animal.Trigger("Freak", .3f);
        yield return Wait.Seconds(.2f);
        foreach (var door in pagodaDoors)
            if (door.IsOpen) door.MatchingGameProp?.FreakOut();
        if (!IsAllDoorMatched())
        {
            DoorTapIncentive();
            yield break;
        }
        yield return Wait.Seconds(2);
        ResetGame();
    }

    IEnumerator<Wait> ShutAndDeal()
    {
        isResetting = true;
        foreach (var (i, door) in pagodaDoors.Index())
        {
            door.Close();
            yield return InRow(i + 1);
        }
        yield return Wait.Seconds(.5f);
        NewGame();
    }

    IEnumerator<Wait> RattleDoors()
    {
        int count = 0;
        foreach (var door in pagodaDoors)
        {
            if (door.IsOpen) continue;
            door.TapIncentive();
            yield return InRow(++count);
        }
        aSource.PlayOneShot(tapDoorPromptClip);
    }

    IEnumerator<Wait> RattleUntilStarted()
    {
        do
        {
            DoorTapIncentive();
            yield return Wait.Seconds(10);
        }
        while (!UserStartedGame());
    }
}
