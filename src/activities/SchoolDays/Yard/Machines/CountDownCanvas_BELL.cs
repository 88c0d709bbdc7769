namespace Mobbi.SchoolDays;

/// <summary>Canvas for the rocket's countdown. Shows and speaks the numbers from 3 to 1 in the centre of the screen.</summary>
public sealed class CountDownCanvas_BELL : Component
{
    /// <summary>Interval between the numbers of the countdown, in seconds.</summary>
    const float NumberSeconds = 1.3f;

    /// <summary>Duration of each phase of a number's pop animation (scaling up, holding and scaling down), in seconds.</summary>
    const float PopSeconds = .4f;

    /// <summary>Textures of the countdown numbers, in descending order.</summary>
    public List<Texture> countDown = [];

    public UiImage uiImage = null!;

    Coroutine? counting;

    public void StartCountDown() => Restart(ref counting, Count());

    IEnumerator<Wait> Count()
    {
        yield return Wait.Seconds(NumberSeconds);
        for (int i = 0; i < countDown.Count; i++)
        {
            if (!SceneController_BELL.Instance.IsActiveScene) break;
            uiImage.Texture = countDown[i];
            uiImage.Object.IsActive = true;
            uiImage.Transform.LocalScale = default;
            Sound.Restart(SFX.default_star_ping);
            yield return Wait.For(uiImage.Transform.ScaleTo(1, PopSeconds).WithEase(Ease.OutBack));
            SceneController_BELL.Instance.PlayNumberLocalizedSound(countDown.Count - i);
            yield return Wait.Seconds(PopSeconds);
            yield return Wait.For(uiImage.Transform.ScaleTo(0, PopSeconds));
            yield return Wait.Seconds(NumberSeconds - 3 * PopSeconds);
        }
        uiImage.Object.IsActive = false;
    }

    public void Stop()
    {
        counting?.Stop();
        uiImage.Object.IsActive = false;
    }
}
