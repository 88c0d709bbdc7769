namespace Mobbi.MarketFair;

/// <summary>Component for the scale's needle. The needle points straight up when the weights balance the vegetable.</summary>
public sealed class WATW_ScaleArrow : Component
{
    /// <summary>Duration of a single swing of the needle after a tap, in seconds.</summary>
    const float TapTime = .15f;

    public Transform arrow = null!;

    /// <summary>Time that the needle takes to rotate after a change of the weights, in seconds.</summary>
    public float animationTime = 1;

    /// <summary>Rotation of the needle without any weights, in degrees.</summary>
    public float minZRotation = -76;

    Coroutine? tapReaction;
    Tweener? turn;

    /// <summary>
    /// Called when the weights on the scale have changed: rotates the needle according to their number. Has no effect while the needle
    /// swings after a tap.
    /// </summary>
    /// <param name="correctWeight">Number of weights that balance the vegetable.</param>
    /// <param name="totalBricksInScale">Number of weights on the scale.</param>
    public void HandleOnBrickChanged(int totalBricksInScale, int correctWeight)
    {
        if (tapReaction is not { IsRunning: true }) ChangeArrowRotation(GetRotation(totalBricksInScale, correctWeight), animationTime);
    }

    /// <summary>
    /// Called when the player taps the weighing scales: makes the needle swing from side to side, and then point to the current balance.
    /// </summary>
    /// <param name="readWeights">Returns the current and the correct number of weights. Called after the swings.</param>
    public void HandleOnTapScale(Func<(int Total, int Correct)> readWeights) => Restart(ref tapReaction, TapCrazyness(readWeights));

    /// <summary>Returns the rotation of the needle, which is 0 if the weights balance the vegetable.</summary>
    float GetRotation(int total, int correct)
    {
        float rotationPerWeight = -minZRotation / Math.Max(correct, 1);
        return minZRotation + rotationPerWeight * total;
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
