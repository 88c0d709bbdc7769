namespace Mobbi.MarketFair;

/// <summary>The needle of the scale: straight up when the weights weigh as much as the vegetable.</summary>
public sealed class WATW_ScaleArrow : Component
{
    const float TapTime = .15f;

    public Transform arrow = null!;

    /// <summary>Seconds of a turn.</summary>
    public float animationTime = 1;

    /// <summary>Degrees, without any weight.</summary>
    public float minZRotation = -76;

    Coroutine? dance;
    Tweener? turn;

    /// <summary>Shows how many weights there are.</summary>
    /// <param name="correctWeight">As many as there should be.</param>
    public void HandleOnBrickChanged(int totalBricksInScale, int correctWeight)
    {
        if (dance is not { IsRunning: true }) ChangeArrowRotation(Reading(totalBricksInScale, correctWeight), animationTime);
    }

    /// <summary>To and fro, and back to what it should show by then.</summary>
    public void HandleOnTapScale(Func<(int Total, int Correct)> now) => Restart(ref dance, TapCrazyness(now));

    float Reading(int total, int correct) => minZRotation - minZRotation / Math.Max(correct, 1) * total;

    void ChangeArrowRotation(float finalRotation, float seconds)
    {
        Sound.PlayIfIdle(SFX.default_sub_item_connect, arrow);
        turn?.Kill();
        float from = Angle.Difference(0, arrow.LocalAngles.Z);
        turn = Tweening.Value(arrow, from, finalRotation, seconds, degrees => arrow.LocalRotation = Angle.Euler(0, 0, degrees))
            .Eased(Ease.OutBack);
    }

    IEnumerator<Wait> TapCrazyness(Func<(int Total, int Correct)> now)
    {
        for (int i = 0; i < 6; i++)
        {
            ChangeArrowRotation(i % 2 == 0 ? minZRotation : -minZRotation, TapTime);
            yield return Wait.Seconds(TapTime);
        }
        var (total, correct) = now();
        ChangeArrowRotation(Reading(total, correct), animationTime);
    }
}
