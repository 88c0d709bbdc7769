namespace Mobbi.Cars;

/// <summary>Mud on the camera lens. Four or five splats hit the lens at a time, stick to it briefly, and slide off.</summary>
public sealed class DB_MudSplatterUI : Component
{
    const float HitSeconds = .2f;
    const float SlideSeconds = 1.25f;

    /// <summary>Images of the mud splats, spread over the screen.</summary>
    public UiImage[] mudSplatterSprites = [];

    /// <summary>Minimum and maximum scale of a mud splat.</summary>
    public Vector2 minMaxScale = new(.8f, 1.4f);

    public void ShowMudSplatterUI()
    {
        GameRandom.Shuffle(mudSplatterSprites);
        int count = GameRandom.Range(4, 6);
        foreach (var splat in mudSplatterSprites.Take(count))
        {
            if (!splat.Object.IsActive) RunCoroutine(Splatter(splat));
        }
    }

    public void HideMudSplatterUI()
    {
        StopCoroutines();
        foreach (var splat in mudSplatterSprites) splat.Object.IsActive = false;
    }

    protected override void OnStarted() => HideMudSplatterUI();

    IEnumerator<Wait> Splatter(UiImage splat)
    {
        var rect = splat.Rect;
        var startPosition = rect.AnchoredPosition;
        float scale = GameRandom.Range(minMaxScale.X, minMaxScale.Y);
        float slideDistance = GameRandom.Range(25, 100);
        splat.Object.IsActive = true;
        splat.Alpha = 1;
        rect.Transform.LocalEulerAngles = new(0, 0, GameRandom.Range(0, 360));
        Sound.Play("sfx_cr_mobbi_mudSplash", Transform);
        try
        {
            yield return Over(HitSeconds, progress =>
                rect.Transform.LocalScale = new(scale * (.5f + .5f * Easing.Quadratic.Out(progress))));
            yield return Wait.Seconds(GameRandom.Range(1.3f, 1.6f));
            yield return Over(SlideSeconds, progress =>
            {
                float eased = Easing.Quadratic.Out(progress);
                splat.Alpha = 1 - eased;
                rect.AnchoredPosition = startPosition.Add(y: -slideDistance * eased);
            });
        }
        finally
        {
            rect.AnchoredPosition = startPosition;
            splat.Object.IsActive = false;
        }
    }
}
