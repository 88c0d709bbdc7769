namespace Mobbi.RescueAdventure;

/// <summary>
/// Dog that chases the cat up the tree, pees on the tree to make it grow, and leaves until the next round. When the player returns to the
/// sub-scene, the dog only barks at the cat.
/// </summary>
public sealed class CatRescueDog : Dog
{
    /// <summary>Distance from the chasing dog at which the cat runs away, in units.</summary>
    const float ScareDistance = 3;

    /// <summary>Distance from the cat's tree at which the dog stops, in units.</summary>
    const float StoppingDistance = 1;

    /// <summary>Maximum time the dog takes to run off-screen, in seconds.</summary>
    const float MaxRunTime = 3;

    public GrowingTree tree = null!;

    public CatRescueCat cat = null!;

    public CatRescueKid kid = null!;

    public SoundClip peeClip = null!;

    Coroutine? chase;
    Vector3 hiddenPosition;

    /// <summary>Whether the dog is in the scene, chasing or barking at the cat. It ignores taps while it is.</summary>
    public bool IsThreat => chase is { IsRunning: true };

    static CatRescueGameController Game => CatRescueGameController.Instance;

    /// <summary>Number of steps in the next round's staircase. The tree has to grow to the same height.</summary>
    static int NextTreeTier => CatRescueGameController.GetBasesCountPerRound(Game.RoundNo + 1);

    /// <summary>Whether the tree has to grow for the next round. Always true before the first round.</summary>
    static bool NeedsHigherTree =>
        Game.IsBeforeFirstRound || NextTreeTier > CatRescueGameController.GetBasesCountPerRound(Game.RoundNo);

    /// <summary>Makes the dog enter the scene, chase the cat up the tree, bark at it and leave. The next round then begins.</summary>
    /// <param name="isGreeting">True if the dog only barks. The cat then stays where it is, and no new round begins.</param>
    public void ChaseCatUpTheTree(bool isGreeting)
    {
        kid.ObjectOfInterest = HeadTransform;
        Restart(ref chase, isGreeting ? BarkAtCat() : ChaseCat());
    }

    /// <summary>Stops the dog and moves it off-screen immediately.</summary>
    public void Hide()
    {
        chase?.Stop();
        CurrentWalkSpeed = 0;
        Transform.Position = hiddenPosition;
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!IsThreat) base.OnPointerDown(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (!IsThreat) base.OnTap(eventData);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        hiddenPosition = Transform.Position;
    }

    IEnumerator<Wait> BarkAtCat()
    {
        yield return Wait.For(RunToTree(scaresCat: false));
        cat.FreakOut(Transform);
        yield return Wait.For(BarkUpTree());
        yield return Wait.For(RunOff());
    }

    IEnumerator<Wait> ChaseCat()
    {
        // The dog may still be at the tree, because it has just greeted the player.
        if (IsVisible) yield return Wait.For(RunOff());
        yield return Wait.For(RunToTree(scaresCat: true));
        yield return Wait.For(BarkUpTree());
        if (NeedsHigherTree) yield return Wait.For(PeeOnTree());
        yield return Wait.For(RunOff());
        Game.NextRound();
    }

    /// <summary>Coroutine in which the dog enters from the left and runs to the cat's tree.</summary>
    /// <param name="scaresCat">Whether the cat flees up the tree when the dog gets close.</param>
    IEnumerator<Wait> RunToTree(bool scaresCat)
    {
        kid.Worry();
        StopBehaviour();
        Stand();
        PlayOnce(barkClip);
        PlaceBeyondLeftEdge();
        bool hasToScareCat = scaresCat;
        while (tree.Transform.Position.X - Transform.Position.X > StoppingDistance)
        {
            RunAhead();
            bool isCloseToCat = cat.Transform.Position.X - Transform.Position.X < ScareDistance;
            if (hasToScareCat && isCloseToCat)
            {
                hasToScareCat = false;
                ScareCat();
            }
            yield return Wait.NextFrame;
        }
        if (hasToScareCat) ScareCat();
        CurrentWalkSpeed = 0;
        SetTemporaryObjectOfInterest(cat.HeadTransform, timeOut: 5, overrideCurrent: true);
        yield return Wait.Seconds(1);
    }

    IEnumerator<Wait> BarkUpTree()
    {
        SetTriggerBriefly("Bark", resetAfter: 1);
        PlayOnce(barkClip);
        yield return Wait.Seconds(1.2f);
        PlayOnce(moanClip);
    }

    /// <summary>Coroutine in which the dog waits for a moment and then runs off-screen to the right.</summary>
    IEnumerator<Wait> RunOff()
    {
        yield return Wait.Seconds(1);
        PlayOnce(barkClip);
        yield return Over(MaxRunTime, _ => RunAhead(), asLongAs: () => IsVisible);
        CurrentWalkSpeed = 0;
        Transform.Position = hiddenPosition;
    }

    void PlaceBeyondLeftEdge()
    {
        float leftEdge = Animal.ScreenLeftPosition(new Vector3(0, 0, hiddenPosition.Z)).X;
        Transform.SetPose(new(leftEdge - 1, floorLevel, hiddenPosition.Z), Angle.LookRotation(Vector3.UnitX));
    }

    void ScareCat()
    {
        cat.ClimbOnTree();
        PlayOnce(barkClip);
    }

    /// <summary>Makes the dog run to the right. Call this every frame.</summary>
    void RunAhead()
    {
        CurrentWalkSpeed = 2 * walkMaxSpeed;
        Transform.Rotation = Angle.LookRotation(Vector3.UnitX);
        Transform.Position = Transform.Position.Add(x: CurrentWalkSpeed * Time.Delta);
    }

    IEnumerator<Wait> PeeOnTree()
    {
        yield return Wait.For(WalkTo(tree.Transform.Position.X - .75f));
        animator.SetTrigger("Pee");
        PlayOnce(peeClip);
        yield return Wait.Seconds(2.5f);
        tree.GrowToTier(NextTreeTier);
    }

    IEnumerator<Wait> WalkTo(float x)
    {
        float startX = Transform.Position.X;
        CurrentWalkSpeed = walkMaxSpeed / 2;
        yield return Over(MathF.Abs(x - startX) / CurrentWalkSpeed,
            progress => Transform.Position = Transform.Position with { X = float.Lerp(startX, x, progress) });
        CurrentWalkSpeed = 0;
    }
}
