using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>
/// Balance scale with a vegetable on one side and weights on the other. Wobbles after each change, and checks the balance once it has
/// settled. Shakes off the weights if there are more than nine.
/// </summary>
public sealed class WATW_Scale : AbstractTappable
{
    /// <summary>Maximum number of weights on the scale. If there are more, the scale shakes them off.</summary>
    const int MaxBricks = 9;

    /// <summary>Delay between the end of the scale's wobble and the balance check, in seconds.</summary>
    const float IdleSeconds = 3;

    /// <summary>Interval between the weights flying off an overloaded scale, in seconds.</summary>
    const float BrickInterval = .06f;

    /// <summary>Tilting beam of the scale, including the pans.</summary>
    public Transform scaleGroup = null!;

    public WATW_BrickBuildController brickBuildingController = null!;

    /// <summary>Target that weights fly towards when the scale shakes them off.</summary>
    public Transform breakDirection = null!;

    public ParticleSystem dustParticle = null!;
    public ParticleSystem magicParticle = null!;

    public WATW_ScaleArrow arrow = null!;

    Coroutine? wobbling;
    Coroutine? tapReaction;

    /// <summary>Whether the scale is shaking off its weights. In the meantime, the player cannot touch any weight.</summary>
    public bool IsBreakingBricks { get; private set; }

    static WATW_SceneController Controller => WATW_SceneController.Instance;

    /// <summary>Number of weights that balance the current vegetable, or 1 if there is no vegetable.</summary>
    int TargetWeight => Controller.CurrentVeggie is { } veggie ? (int)veggie.brickSize : 1;

    // Whether the weights on the scale balance the vegetable.
    bool IsBalanced => Controller.CurrentVeggie is { IsAttached: true } && GetAmountWeightBricksAttached() == TargetWeight;

    IEnumerable<WATW_KiroBrick> Bricks =>
        brickBuildingController.AnchoredBricks.Select(static component => component.Get<WATW_KiroBrick>()).OfType<WATW_KiroBrick>();

    IEnumerable<WATW_KiroBrick> Weights => Bricks.Where(static brick => brick is not WATW_VeggieBrick);

    public int GetAmountWeightBricksAttached() => Weights.Count();

    /// <summary>
    /// Returns the beam angle for the current load, in degrees. The beam tilts by one degree for each weight that the left side is heavier
    /// than the right.
    /// </summary>
    public float GetScaleBalanceRotation() => Bricks.Sum(brick => GetTiltDirection(brick) * brick.brickSize);

    /// <summary>Tips the scale to its new balance with a wobble. Called when a weight or vegetable has been added or removed.</summary>
    public void WobbleScale(WATW_KiroBrick brick)
    {
        // While the scale shakes off its weights one by one, only the final result is shown.
        if (IsBreakingBricks) return;
        int count = GetAmountWeightBricksAttached();
        bool isVegetable = brick is WATW_VeggieBrick;
        Controller.StopTickingSound();
        if (!isVegetable && count > MaxBricks)
        {
            Restart(ref wobbling, Break(brick));
            return;
        }
        if (isVegetable && brick.IsAttached) dustParticle.Play();
        if (Controller.CurrentVeggie is not null) UpdateArrow(count);
        Restart(ref wobbling, Settle(brick));
    }

    protected override void HandleTap()
    {
        Controller.ResetTimeout();
        if (tapReaction is not { IsRunning: true } && !IsBreakingBricks) Restart(ref tapReaction, PlayReaction());
    }

    // Returns the direction in which an object on the scale tilts the beam: 1 for the left side, and -1 for the right side.
    float GetTiltDirection(Component component) => component.Transform.Position.X < scaleGroup.Position.X ? 1 : -1;

    /// <summary>Moves the needle, and starts the ticking sound if the weights balance the vegetable.</summary>
    /// <param name="count">Number of weights on the scale.</param>
    void UpdateArrow(int count)
    {
        arrow.HandleOnBrickChanged(count, TargetWeight);
        if (count == TargetWeight) Controller.PlayTickingSound();
    }

    IEnumerator<Wait> Settle(WATW_KiroBrick brick)
    {
        yield return TipToBalance(ChooseSwing(brick));
        yield return Wait.Seconds(IdleSeconds);
        // Wait until the sub-scene is active, because the player should see the result.
        yield return Wait.Until(static () => Controller.IsActiveScene);
        if (IsBalanced) CelebrateBalance();
    }

    void CelebrateBalance()
    {
        magicParticle.Play();
        Controller.CorrectBallance();
    }

    // Returns the swing of the beam after a brick has been added or removed. It has no wobble when the vegetable is removed.
    BeamSwing ChooseSwing(WATW_KiroBrick brick)
    {
        if (brick is not WATW_VeggieBrick) return BeamSwing.WeightChanged.Towards(GetTiltDirection(brick));
        return brick.IsAttached ? BeamSwing.VegetableAdded : BeamSwing.VegetableRemoved;
    }

    IEnumerator<Wait> Break(WATW_KiroBrick brick)
    {
        IsBreakingBricks = true;
        Sound.PlayIfIdle(SFX.default_spring_01, Transform);
        Controller.UpdateTouch();
        try
        {
            yield return TipToBalance(BeamSwing.Overloaded.Towards(GetTiltDirection(brick)));
            Controller.JudgesScaredScaleBreak();
            yield return Wait.For(ThrowOffWeights());
            yield return TipToBalance(BeamSwing.Relieved);
        }
        finally
        {
            IsBreakingBricks = false;
            Controller?.UpdateTouch();
        }
        arrow.HandleOnBrickChanged(GetAmountWeightBricksAttached(), TargetWeight);
    }

    // Coroutine that throws the weights off the scale one by one, from top to bottom. The lowest one stays.
    IEnumerator<Wait> ThrowOffWeights()
    {
        var looseWeights = Weights.OrderByDescending(static weight => weight.Transform.Position.Y).SkipLast(1).ToArray();
        foreach (var weight in looseWeights)
        {
            weight.BreakOff(breakDirection);
            yield return Wait.Seconds(BrickInterval);
        }
    }

    IEnumerator<Wait> PlayReaction()
    {
        Sound.PlayIfIdle(SFX.default_spring_02, Transform);
        arrow.HandleOnTapScale(() => (GetAmountWeightBricksAttached(), TargetWeight));
        yield return TipTo(angle: 0, BeamSwing.Tapped);
        yield return TipToBalance(BeamSwing.Tapped);
    }

    Wait TipToBalance(BeamSwing swing) => TipTo(GetScaleBalanceRotation(), swing);

    // Tips the scale's beam to a new angle in degrees, with a damped wobble.
    Wait TipTo(float angle, BeamSwing swing)
    {
        float startAngle = Angle.Difference(0, scaleGroup.LocalEulerAngles.Z);
        return Over(swing.Seconds, progress =>
            scaleGroup.LocalRotation = Angle.Euler(0, 0, float.Lerp(startAngle, angle, progress) + swing.GetWobble(progress)));
    }
}
