namespace Mobbi.SpaceShuttle;

/// <summary>
/// Constellation with its stars, the connections between them, and the picture that appears when all connections have been drawn.
/// </summary>
public sealed class StarGazingConstellation : Component
{
    /// <summary>Time that the lines that preview the constellation's connections take to fade in, in seconds.</summary>
    const float LineFadeTime = 1;

    /// <summary>Time that the lines that preview the constellation's connections take to fade out, in seconds.</summary>
    const float previewDuration = 5;

    /// <summary>Time that the last star of the constellation takes to grow, in seconds.</summary>
    const float LastStarGrowTime = 1.5f;

    /// <summary>Stars of the constellation. The first two must be connected, because the hint for drawing starts there.</summary>
    public StarGazingStar[] stars = [];

    public PreviewConnection[] previewConnections = [];

    /// <summary>Renderer of the picture of the finished constellation.</summary>
    public SpriteRenderer Constellation = null!;

    /// <summary>Prefab of the lines that preview the connections.</summary>
    public SceneObject previewLineRenderer = null!;

    readonly List<SceneObject> previewLines = [];

    /// <summary>Whether the constellation's stars are hidden.</summary>
    bool hidden = true;

    /// <summary>Colour of the constellation's lines and of the star at which the next line starts.</summary>
    public RgbaColour GlowColor { get; set; } = RgbaColour.White;

    protected override void OnStarted()
    {
        Constellation.Object.IsActive = false;
        if (!hidden) return;
        foreach (var star in stars) star.ToggleVisible(false);
    }

    /// <summary>Returns the index of the connection between two stars, or -1 if they are not connected.</summary>
    public int GetConnectionIndex(StarGazingStar firstStar, StarGazingStar secondStar) =>
        Array.FindIndex(previewConnections, connection => connection.IsBetween(firstStar, secondStar));

    /// <summary>Reveals the constellation's stars one after another, and then previews the connections.</summary>
    public void Reveal()
    {
        hidden = false;
        foreach (var star in stars[..^1]) star.Grow(GameRandom.Range(1, 3f));
        stars[^1].Grow(LastStarGrowTime).WhenDone(Preview);
    }

    /// <summary>Hides the constellation's stars, and removes the preview of the connections.</summary>
    public void Hide()
    {
        hidden = true;
        foreach (var star in stars) star.Shrink(1 + GameRandom.NextValue / 2);
        foreach (var line in previewLines) line.Destroy();
        previewLines.Clear();
    }

    /// <summary>Shows a brief preview of all connections of the constellation as lines.</summary>
    public void Preview()
    {
        if (hidden) return;
        foreach (var (firstStar, secondStar) in previewConnections) RunCoroutine(ShowLine(firstStar, secondStar));
    }

    /// <summary>Coroutine that shows a preview line between two stars, which fades in and out.</summary>
    IEnumerator<Wait> ShowLine(StarGazingStar firstStar, StarGazingStar secondStar)
    {
        var lineObject = previewLineRenderer.Copy(Transform, isActive: true);
        previewLines.Add(lineObject);
        var line = lineObject.Require<LineRenderer>();
        line.SetPoints([firstStar.Transform.Position, secondStar.Transform.Position]);
        yield return Over(LineFadeTime, progress => line.Colour = RgbaColour.White.WithAlpha(Ease.OutExpo.Evaluate(progress)));
        yield return Over(previewDuration, progress => line.Colour = RgbaColour.White.WithAlpha(1 - Ease.InExpo.Evaluate(progress)));
        previewLines.Remove(lineObject);
        lineObject.Destroy();
    }
}
