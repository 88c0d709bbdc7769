namespace Mobbi.UI;

/// <summary>Star-shaped badge for new content that spins at regular intervals.</summary>
public class NewContentBadge : Component
{
    public Transform rotatingStar = null!;

    /// <summary>Time from the start of one spin to the start of the next, in seconds.</summary>
    public float timeoutPeriod = 3;

    protected override void OnEnabled()
    {
        Tweening.Kill(rotatingStar);
        rotatingStar.LocalEulerAngles = default;
        RunCoroutine(SpinRepeatedly());
    }

    IEnumerator<Wait> SpinRepeatedly()
    {
        // The random delay prevents several badges from spinning in sync.
        yield return Wait.Seconds(GameRandom.Range(0f, 1));
        while (true)
        {
            rotatingStar.SpinBy(new(0, 0, -360), timeoutPeriod * 2 / 3).WithEase(Ease.InOutBack);
            yield return Wait.Seconds(timeoutPeriod);
        }
    }
}
