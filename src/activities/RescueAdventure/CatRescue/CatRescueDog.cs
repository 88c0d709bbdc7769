namespace Mobbi.RescueAdventure;

/// <summary>
/// Comes running, chases the cat up the tree, and waters that: it grows. Then it is off again, and the next round begins. To whoever comes
/// back it only says hello.
/// </summary>
public sealed class CatRescueDog : Dog
{
    /// <summary>Units at which the cat runs, and at which the dog stops before the tree.⧉2</summary>
    const float ScareDistance = 3;
    const float StoppingDistance = 1;

    const float MaxRunTime = 3;

    public GrowingTree tree = null!;

    public CatRescueCat cat = null!;

    public CatRescueKid kid = null!;

    public SoundClip peeClip = null!;

    Coroutine? chase;
    Vector3 hidden;

    /// <summary>On its way: nobody can stop it.</summary>
    public bool IsThreat => chase is { IsRunning: true };

    static CatRescueGameController Game => CatRescueGameController.Instance;

    /// <summary>The next round has more steps than this one.</summary>
    static bool NeedsHigherTree =>
        CatRescueGameController.GetBasesCountPerRound(Game.RoundNo + 1) > CatRescueGameController.GetBasesCountPerRound(Game.RoundNo)
        || Game.RoundNo < 0;

    public void ChaseCatUpTheTree(bool isGreeting)
    {
        kid.ObjectOfInterest = HeadTransform;
        Restart(ref chase, Chase(isGreeting));
    }

    /// <summary>Is out of sight at once.</summary>
    public void Hide()
    {
        chase?.Stop();
        CurrentWalkSpeed = 0;
        Transform.Position = hidden;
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
        hidden = Transform.Position;
    }

    IEnumerator<Wait> Chase(bool isGreeting)
    {
        kid.Worry();
        StopBehaviour();
        Stand();
        PlayOnce(barkClip);
        Transform.SetPose(new(Animal.ScreenLeftPosition(new Vector3(0, 0, hidden.Z)).X - 1, floorLevel, hidden.Z),
            Angle.LookRotation(Vector3.UnitX));
        bool hasScared = isGreeting;
        while (tree.Transform.Position.X - Transform.Position.X > StoppingDistance)
        {
            RunAhead();
            if (!hasScared && cat.Transform.Position.X - Transform.Position.X < ScareDistance) Scare();
            yield return Wait.Frame;
        }
        if (!hasScared) Scare();
        CurrentWalkSpeed = 0;
        SetTemporaryObjectOfInterest(cat.HeadTransform, 5, true);
        yield return Wait.Seconds(1);

        Trigger("Bark", 1);
        if (isGreeting) cat.FreakOut(Transform);
        PlayOnce(barkClip);
        yield return Wait.Seconds(1.2f);
        PlayOnce(moanClip);
        if (!isGreeting && NeedsHigherTree)
        {
            yield return Wait.For(WalkTo(tree.Transform.Position.X - .75f));
            animator.SetTrigger("Pee");
            PlayOnce(peeClip);
            yield return Wait.Seconds(2.5f);
            tree.GrowToTier(CatRescueGameController.GetBasesCountPerRound(Game.RoundNo + 1));
        }
        yield return Wait.Seconds(1);

        PlayOnce(barkClip);
        yield return Over(MaxRunTime, _ => RunAhead(), asLongAs: () => IsVisible);
        CurrentWalkSpeed = 0;
        Transform.Position = hidden;
        if (!isGreeting) Game.NextRound();

        void Scare()
        {
            hasScared = true;
            cat.ClimbOnTree();
            PlayOnce(barkClip);
        }
    }

    void RunAhead()
    {
        CurrentWalkSpeed = 2 * walkMaxSpeed;
        Transform.Rotation = Angle.LookRotation(Vector3.UnitX);
        Transform.Position = Transform.Position.Add(x: CurrentWalkSpeed * Time.Delta);
    }

    IEnumerator<Wait> WalkTo(float x)
    {
        float from = Transform.Position.X;
        CurrentWalkSpeed = walkMaxSpeed / 2;
        yield return Over(MathF.Abs(x - from) / CurrentWalkSpeed,
            progress => Transform.Position = Transform.Position with { X = float.Lerp(from, x, progress) });
        CurrentWalkSpeed = 0;
    }
}
