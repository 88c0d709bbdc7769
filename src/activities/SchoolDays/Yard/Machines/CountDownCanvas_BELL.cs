namespace Mobbi.SchoolDays;

/// <summary>Component for a canvas that shows the countdown from 3 to 1 in the centre of the screen, and speaks the numbers.</summary>
public sealed class CountDownCanvas_BELL : Component
{
    /// <summary>Interval between two numbers, in seconds.</summary>
    const float NumberSeconds = 1.3f;

    /// <summary>Duration in which a number grows, and in which it shrinks, in seconds.</summary>
    const float PopSeconds = .4f;

    /// <summary>Textures of the numbers, from the highest to the lowest.</summary>
    public List<Texture> countDown = [];

    public UiImage uiImage = null!;

    Coroutine? counting;

    public void StartCountDown() => Restart(ref counting, Count());

    public void Stop()
    {
        counting?.Stop();
        uiImage.Object.IsActive = false;
    }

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
}
