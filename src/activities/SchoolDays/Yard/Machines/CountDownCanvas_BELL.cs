namespace Mobbi.SchoolDays;

/// <summary>Three, two, one, in the middle of the picture and aloud.</summary>
public sealed class CountDownCanvas_BELL : Component
{
    const float Step = 1.3f;
    const float Pop = .4f;

    /// <summary>The pictures of the numbers, the highest first.</summary>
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
        var digit = uiImage.Transform;
        yield return Wait.Seconds(Step);
        for (int i = 0; i < countDown.Count; i++)
        {
            if (!SceneController_BELL.Instance.IsActiveScene) break;
            uiImage.Texture = countDown[i];
            uiImage.Object.IsActive = true;
            digit.LocalScale = default;
            Sound.Restart(SFX.default_star_ping);
            yield return Wait.For(digit.ScaleTo(1, Pop).Eased(Ease.OutBack));
            SceneController_BELL.Instance.PlayNumberLocalizedSound(countDown.Count - i);
            yield return Wait.Seconds(Pop);
            yield return Wait.For(digit.ScaleTo(0, Pop));
            yield return Wait.Seconds(Step - 3 * Pop);
        }
        uiImage.Object.IsActive = false;
    }
}
