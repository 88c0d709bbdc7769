namespace Mobbi.MarketFair;

/// <summary>Needle of the scale, which points straight up when the weights balance the vegetable.</summary>
public sealed class WATW_ScaleArrow : Component
{
    /// <summary>Duration of each swing of the needle after a tap, in seconds.</summary>
    const float TapTime = .15f;

    public Transform arrow = null!;

    /// <summary>Time that the needle takes to move to a new reading, in seconds.</summary>
    public float animationTime = 1;

    /// <summary>Angle of the needle when there are no weights on the scale, in degrees.</summary>
    public float minZRotation = -76;

    Coroutine? tapReaction;
    Tweener? turn;

    /// <summary>Moves the needle to the reading for the current weights. Has no effect while the needle is swinging after a tap.</summary>
    /// <param name="correctWeight">Number of weights that balance the vegetable.</param>
    /// <param name="totalBricksInScale">Number of weights on the scale.</param>
    public void HandleOnBrickChanged(int totalBricksInScale, int correctWeight)
    {
        if (tapReaction is not { IsRunning: true }) ChangeArrowRotation(GetRotation(totalBricksInScale, correctWeight), animationTime);
    }

    /// <summary>Responds to a tap on the scale: the needle swings from side to side, and then returns to the current reading.</summary>
    /// <param name="readWeights">Returns the current and the correct number of weights. Called after the swings.</param>
    public void HandleOnTapScale(Func<(int Total, int Correct)> readWeights) => Restart(ref tapReaction, TapCrazyness(readWeights));

    /// <summary>
    /// Returns the angle of the needle for a number of weights, in degrees. 0 means that the scale is balanced. The needle stops at the end
    /// of the dial, because it would otherwise turn past it and show that there are too few weights.
    /// </summary>
    float GetRotation(int total, int correct)
    {
        float rotationPerWeight = -minZRotation / Math.Max(correct, 1);
        return Math.Min(minZRotation + rotationPerWeight * total, -minZRotation);
    }

    void ChangeArrowRotation(float finalRotation, float seconds)
    {
        Sound.PlayIfIdle(SFX.default_sub_item_connect, arrow);
        turn?.Kill();
        float startRotation = Angle.Difference(0, arrow.LocalEulerAngles.Z);
        turn = Tweening.FromTo(arrow, startRotation, finalRotation, seconds, angle => arrow.LocalRotation = Angle.Euler(0, 0, angle))
            .WithEase(Ease.OutBack);
    }

    IEnumerator<Wait> TapCrazyness(Func<(int Total, int Correct)> readWeights)
    {
        const int Swings = 6;
        for (int i = 0; i < Swings; i++)
        {
            ChangeArrowRotation(i % 2 == 0 ? minZRotation : -minZRotation, TapTime);
            yield return Wait.Seconds(TapTime);
        }
        var (total, correct) = readWeights();
        ChangeArrowRotation(GetRotation(total, correct), animationTime);
    }
}
