namespace Mobbi.SpaceShuttle;

/// <summary>Some stars, the lines that belong between them, and what they are when all are drawn.</summary>
public sealed class StarGazingConstellation : Component
{
    const float LineFadeTime = 1;
    const float previewDuration = 5;
    const float LastStarGrowTime = 1.5f;

    /// <summary>The first two belong together: there the child is shown how.</summary>
    public StarGazingStar[] stars = [];

    public PreviewConnection[] previewConnections = [];

    /// <summary>What one sees in the end.</summary>
    public SpriteRenderer Constellation = null!;

    /// <summary>Copied for each line of a preview.</summary>
    public SceneObject previewLineRenderer = null!;

    readonly List<SceneObject> previewLines = [];
    bool hidden = true;

    public Tint GlowColor { get; set; } = Tint.White;

    /// <summary>Where two stars stand among the lines; -1 if there is none between them.</summary>
    public int GetConnectionIndex(StarGazingStar star1, StarGazingStar star2) =>
        Array.FindIndex(previewConnections, line => line.Connects(star1, star2));

    /// <summary>The stars come out one after the other, and then the lines show for a moment.</summary>
    public void Reveal()
    {
        hidden = false;
        foreach (var star in stars[..^1]) star.Grow(Chance.Range(1, 3f));
        stars[^1].Grow(LastStarGrowTime).WhenDone(Preview);
    }

    public void Hide()
    {
        hidden = true;
        foreach (var star in stars) star.Shrink(1 + Chance.Value / 2);
        foreach (var line in previewLines) line.Destroy();
        previewLines.Clear();
    }

    /// <summary>Shows where the lines belong.</summary>
    public void Preview()
    {
        if (hidden) return;
        foreach (var (first, second) in previewConnections) Run(Flash(first, second));
    }

    protected override void OnStarted()
    {
        Constellation.Object.IsActive = false;
        if (!hidden) return;
        foreach (var star in stars) star.ToggleVisible(false);
    }

    IEnumerator<Wait> Flash(StarGazingStar first, StarGazingStar second)
    {
        var shown = previewLineRenderer.Copy(Transform, isActive: true);
        previewLines.Add(shown);
        var line = shown.Require<LineRenderer>();
        line.SetPoints([first.Transform.Position, second.Transform.Position]);
        yield return Over(LineFadeTime, progress => line.Colour = Tint.White.WithAlpha(Ease.OutExpo.Evaluate(progress)));
        yield return Over(previewDuration, progress => line.Colour = Tint.White.WithAlpha(1 - Ease.InExpo.Evaluate(progress)));
        previewLines.Remove(shown);
        shown.Destroy();
    }
}
