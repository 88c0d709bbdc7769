namespace Mobbi.Cars;

/// <summary>Mud on the lens: four or five lumps hit it at a time, stick for a moment and slide off.</summary>
public sealed class DB_MudSplatterUI : Component
{
    const float HitSeconds = .2f;
    const float SlideSeconds = 1.25f;

    /// <summary>The lumps, spread over the picture.</summary>
    public UiImage[] mudSplatterSprites = [];

    /// <summary>Of the smallest and the largest.</summary>
    public Vector2 minMaxScale = new(.8f, 1.4f);

    public void ShowMudSplatterUI()
    {
        Chance.Shuffle(mudSplatterSprites);
        foreach (var lump in mudSplatterSprites.Take(Chance.Range(4, 6)))
            if (!lump.Object.IsActive) Run(Splatter(lump));
    }

    public void HideMudSplatterUI()
    {
        StopCoroutines();
        foreach (var lump in mudSplatterSprites) lump.Object.IsActive = false;
    }

    protected override void OnStarted() => HideMudSplatterUI();

    IEnumerator<Wait> Splatter(UiImage lump)
    {
        var rect = lump.Rect;
        var home = lump.Rect.AnchoredPosition;
        float scale = Chance.Range(minMaxScale.X, minMaxScale.Y);
        float fall = Chance.Range(25, 100);
        lump.Object.IsActive = true;
        lump.Alpha = 1;
        rect.Transform.LocalAngles = new(0, 0, Chance.Range(0, 360));
        Sound.Play("sfx_cr_mobbi_mudSplash", Transform);
        try
        {
            yield return Over(HitSeconds, progress =>
                rect.Transform.LocalScale = new(scale * (.5f + .5f * Easing.Quadratic.Out(progress))));
            yield return Wait.Seconds(Chance.Range(1.3f, 1.6f));
            yield return Over(SlideSeconds, progress =>
            {
                float eased = Easing.Quadratic.Out(progress);
                lump.Alpha = 1 - eased;
                rect.AnchoredPosition = home.Add(y: -fall * eased);
            });
        }
        finally
        {
            rect.AnchoredPosition = home;
            lump.Object.IsActive = false;
        }
    }
}
