namespace Mobbi.UI;

/// <summary>A star that turns now and then, on activities with something new.</summary>
public class NewContentBadge : Component
{
    public Transform rotatingStar = null!;

    /// <summary>Seconds from one turn to the next.</summary>
    public float timeoutPeriod = 3;

    protected override void OnEnabled()
    {
        Tweening.Kill(rotatingStar);
        rotatingStar.LocalAngles = default;
        Run(Turn());
    }

    IEnumerator<Wait> Turn()
    {
        // Neighbours turn at different times.
        yield return Wait.Seconds(Chance.Between(0f, 1));
        while (true)
        {
            rotatingStar.SpinBy(new(0, 0, -360), timeoutPeriod * 2 / 3).Eased(Ease.InOutBack);
            yield return Wait.Seconds(timeoutPeriod);
        }
    }
}
