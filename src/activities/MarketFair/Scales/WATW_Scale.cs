using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>
/// A plank with the vegetable at one end and weights at the other. It wobbles at each change, and once it is still for a while, it is known
/// whether both weigh the same. Ten weights are too many.
/// </summary>
public sealed class WATW_Scale : AbstractTappable
{
    const int MaxBricks = 9;
    const float Slow = 1.2f;
    const float QuickTipSeconds = .5f;
    const float Swing = .4f;
    const float SwingBack = 2;
    const float SideWobble = 2.5f;
    const float Wobble = 5;
    const float IdleSeconds = 3;
    const float BrickInterval = .06f;

    /// <summary>What tips.</summary>
    public Transform scaleGroup = null!;

    public WATW_BrickBuildController brickBuildingController = null!;

    /// <summary>Where bricks fly that are shaken off.</summary>
    public Transform breakDirection = null!;

    public ParticleSystem dustParticle = null!;
    public ParticleSystem magicParticle = null!;

    public WATW_ScaleArrow arrow = null!;

    Coroutine? wobbling;
    Coroutine? tapReaction;

    /// <summary>It shakes the stack off, and nobody can touch a brick.</summary>
    public bool IsBreakingBricks { get; private set; }

    static WATW_SceneController Game => WATW_SceneController.Instance;

    int TargetWeight => Game.CurrentVeggie is { } veggie ? (int)veggie.brickSize : 1;

    IEnumerable<WATW_KiroBrick> Bricks =>
        brickBuildingController.AnchoredBricks.Select(static piece => piece.Get<WATW_KiroBrick>()).OfType<WATW_KiroBrick>();

    IEnumerable<WATW_KiroBrick> Weights => Bricks.Where(static brick => brick is not WATW_VeggieBrick);

    // Side 1 is the left one.
    float Side(Component component) => component.Transform.Position.X < scaleGroup.Position.X ? 1 : -1;

    public int GetAmountWeightBricksAttached() => Weights.Count();

    /// <summary>Degrees: one for each weight that one side has more than the other.</summary>
    public float GetScaleBalanceRotation() => Bricks.Sum(brick => Side(brick) * brick.brickSize);

    /// <summary>Something has been put onto it, or taken off.</summary>
    public void WobbleScale(WATW_KiroBrick brick)
    {
        // While it shakes, bricks leave one after the other: that counts once, at the end.
        if (IsBreakingBricks) return;
        int count = GetAmountWeightBricksAttached();
        Game.StopTickingSound();
        if (brick is WATW_VeggieBrick)
        {
            if (brick.IsAttached) dustParticle.Play();
        }
        else if (count > MaxBricks)
        {
            Restart(ref wobbling, Break(brick));
            return;
        }
        if (Game.CurrentVeggie is not null)
        {
            arrow.HandleOnBrickChanged(count, TargetWeight);
            if (count == TargetWeight) Game.PlayTickingSound();
        }
        Restart(ref wobbling, Settle(brick));
    }

    protected override void HandleTap()
    {
        Game.ResetTimeout();
        if (tapReaction is not { IsRunning: true } && !IsBreakingBricks) Restart(ref tapReaction, React());
    }

    IEnumerator<Wait> Settle(WATW_KiroBrick brick)
    {
        // A vegetable only lets it wobble when it comes, not when it is taken away.
        var (strength, swings) = brick is WATW_VeggieBrick ? (brick.IsAttached ? Wobble : 0, 6) : (SideWobble * Side(brick), 2);
        yield return TipTo(GetScaleBalanceRotation(), Slow, strength, swings);
        yield return Wait.Seconds(IdleSeconds);
        // Nobody is to miss it.
        yield return Wait.Until(static () => Game.IsActiveScene);
        if (Game.CurrentVeggie is not { IsAttached: true } || GetAmountWeightBricksAttached() != TargetWeight) yield break;
        magicParticle.Play();
        Game.CorrectBallance();
    }

    IEnumerator<Wait> Break(WATW_KiroBrick brick)
    {
        IsBreakingBricks = true;
        Sound.PlayIfIdle(SFX.default_spring_01, Transform);
        Game.UpdateTouch();
        try
        {
            yield return TipTo(GetScaleBalanceRotation(), Swing, Wobble * Side(brick), 1);
            Game.JudgesScaredScaleBreak();
            // One after the other, from the top down; the lowest stays.
            foreach (var loose in Weights.OrderByDescending(static one => one.Transform.Position.Y).SkipLast(1).ToArray())
            {
                loose.BreakOff(breakDirection);
                yield return Wait.Seconds(BrickInterval);
            }
            yield return TipTo(GetScaleBalanceRotation(), SwingBack, 2 * Wobble, 4);
        }
        finally
        {
            IsBreakingBricks = false;
            Game?.UpdateTouch();
        }
        arrow.HandleOnBrickChanged(GetAmountWeightBricksAttached(), TargetWeight);
    }

    IEnumerator<Wait> React()
    {
        Sound.PlayIfIdle(SFX.default_spring_02, Transform);
        arrow.HandleOnTapScale(() => (GetAmountWeightBricksAttached(), TargetWeight));
        yield return TipTo(0, QuickTipSeconds, Wobble, 6);
        yield return TipTo(GetScaleBalanceRotation(), QuickTipSeconds, Wobble, 6);
    }

    // Ever weaker swings around the way to a new pose.
    Wait TipTo(float degrees, float seconds, float strength, int swings)
    {
        float from = Angle.Difference(0, scaleGroup.LocalAngles.Z);
        return Over(seconds, progress => scaleGroup.LocalRotation = Angle.Euler(0, 0,
            float.Lerp(from, degrees, progress) + strength * (1 - progress * progress) * MathF.Sin(swings * MathF.PI * progress)));
    }
}
