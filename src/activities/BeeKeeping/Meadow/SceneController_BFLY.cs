using Quillmark.UI;

namespace Mobbi.BeeKeeping;

/// <summary>
/// Runs the meadow. It slides past below the bee, which stays in the middle of the picture; what has gone on one side comes again on the
/// other, so that it never ends.
/// </summary>
public sealed class SceneController_BFLY : AbstractSceneController<SceneController_BFLY>
{
    /// <summary>How much of the way to a goal the meadow slides in a frame.</summary>
    const float ScrollFraction = .01f;

    const float HintSeconds = 1.6f;

    /// <summary>How far from the bee a hint may end, and still be in the picture.</summary>
    const float MaxHintDistance = 4.5f;

    public float chunkWidth = 16;

    /// <summary>From the left to the right, all below this object.</summary>
    public List<Transform> chunkReferences = [];

    /// <summary>The ground and the hills behind it, which look the same again after so many units.</summary>
    public Transform land = null!;

    /// <inheritdoc cref="land"/>
    public float landRepeat = 24;

    public BeeKeepingBee_BFLY bee = null!;
    public BeeNavigationController_BFLY beeNavigationController = null!;
    public PollenController_BFLY pollen = null!;
    public Hive_BFLY hive = null!;
    public CelebrationConfetti bigCelebrationParticles = null!;
    public List<Flower_BFLY> flowers = [];
    public List<Colour> colors = [];

    /// <summary>Glitter that flies ahead of a bee that has to be led away from its seat, or home when it has pollen enough.</summary>
    public ParticleSystem invitation = null!;

    int leftmostIndex;
    Coroutine? hint;

    int RightmostIndex => (leftmostIndex + chunkReferences.Count - 1) % chunkReferences.Count;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        foreach (var flower in flowers) flower.petals.Colour = Chance.Pick(colors);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        After(1, () => pollen.progressBar.Object.IsActive = IsActiveScene);
        bigCelebrationParticles.HandleOnTransitionComplete();
        if (!BackgroundMusic.IsAllowed) return;
        Sound.Fire(BeeSounds.StartFlight, Transform);
        Sound.Fire(bee.IsInAir ? BeeSounds.InTheAir : BeeSounds.AtRest, Transform);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        pollen.progressBar.Object.IsActive = false;
        bigCelebrationParticles.HandleOnTransitionAway();
        EndHint();
        Sound.Fire(BeeSounds.EndFlight, Transform);
    }

    public override void HandleTimeOut()
    {
        bee.Wobble();
        if (bee.IsAttached || pollen.IsEnough) ShowHint();
    }

    /// <summary>No flower calls the bee away from home: there it has to be led, and says so.</summary>
    public void Invite(Flower_BFLY flower)
    {
        if (!beeNavigationController.IsInputActive) return;
        bee.Wobble();
        ShowHint(flower);
    }

    /// <summary>Glitter flies from the bee to a flower, the nearest unless one is named; or home, when it has pollen enough.</summary>
    public void ShowHint(Flower_BFLY? flower = null)
    {
        flower ??= flowers.Where(static one => one.HasPollen)
            .MinBy(one => MathF.Abs(one.attachPoint.Transform.Position.X - bee.Transform.Position.X));
        var goal = pollen.IsEnough ? hive.attachPoint : flower?.attachPoint;
        if (goal is not null) Over(ref hint, HintSeconds, progress => UpdateHint(goal.Transform.Position, progress), onComplete: EndHint);
    }

    /// <summary>Slides the meadow a little towards a goal that is so far to the right of the middle.</summary>
    public void MoveSceneX(float targetPositionX)
    {
        Transform.Position = Transform.Position.Add(x: -ScrollFraction * targetPositionX);
        float x = Transform.Position.X;
        land.Position = land.Position with { X = x - landRepeat * MathF.Round(x / landRepeat) };
        if (targetPositionX > 0) CheckAndRepositionRight();
        else CheckAndRepositionLeft();
    }

    protected override void OnStarted()
    {
        // The console outlives the place.
        ConsoleView.RegisterCommand("addPollen", static words =>
        {
            if (words is [var first, ..] && int.TryParse(first, out int amount) && amount > 0) Instance?.pollen.AddPollen(amount);
        });
        base.OnStarted();
    }

    void CheckAndRepositionRight()
    {
        var leftmost = chunkReferences[leftmostIndex];
        var rightmost = chunkReferences[RightmostIndex];
        if (chunkReferences[(leftmostIndex + 1) % chunkReferences.Count].Position.X + chunkWidth >= 0) return;
        leftmost.Position = leftmost.Position with { X = rightmost.Position.X + chunkWidth };
        leftmostIndex = (leftmostIndex + 1) % chunkReferences.Count;
    }

    void CheckAndRepositionLeft()
    {
        var leftmost = chunkReferences[leftmostIndex];
        var rightmost = chunkReferences[RightmostIndex];
        if (chunkReferences[(RightmostIndex + chunkReferences.Count - 1) % chunkReferences.Count].Position.X - chunkWidth <= 0) return;
        rightmost.Position = rightmost.Position with { X = leftmost.Position.X - chunkWidth };
        leftmostIndex = RightmostIndex;
    }

    void UpdateHint(Vector3 target, float progress)
    {
        invitation.Object.IsActive = true;
        var from = bee.Transform.Position.Add(y: 1, z: -.5f);
        var offset = target.Add(z: -.5f) - from;
        offset.X = Math.Clamp(offset.X, -MaxHintDistance, MaxHintDistance);
        invitation.Transform.Position = Curves.Throw(from, from + offset, height: 1, progress);
    }

    void EndHint()
    {
        hint?.Stop();
        invitation.Object.IsActive = false;
    }
}
