namespace Mobbi.SpaceShuttle;

/// <summary>
/// Constellation with its stars, the connections between them, and a picture that appears once all connections have been drawn.
/// </summary>
public sealed class StarGazingConstellation : Component
{
    /// <summary>Time that the last star of the constellation takes to grow, in seconds.</summary>
    const float LastStarGrowTime = 1.5f;

    /// <summary>Stars of the constellation. The player's first line starts at the first one.</summary>
    public StarGazingStar[] stars = [];

    public PreviewConnection[] previewConnections = [];

    /// <summary>Renderer for the picture of the finished constellation.</summary>
    public SpriteRenderer Constellation = null!;

    /// <summary>Prefab of the preview lines between connected stars.</summary>
    public SceneObject previewLineRenderer = null!;

    readonly ConnectionPreview preview;

    /// <summary>Whether the constellation's stars are hidden.</summary>
    bool hidden = true;

    public StarGazingConstellation() => preview = new(this);

    /// <summary>Colour of the constellation's lines and of its highlighted star, where the next line starts.</summary>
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

    /// <summary>Reveals the constellation's stars one after another, and then previews their connections.</summary>
    public void Reveal()
    {
        hidden = false;
        foreach (var star in stars[..^1]) star.Grow(GameRandom.Range(1, 3f));
        stars[^1].Grow(LastStarGrowTime).WhenDone(Preview);
    }

    /// <summary>Hides the constellation's stars and the preview of their connections.</summary>
    public void Hide()
    {
        hidden = true;
        foreach (var star in stars) star.Shrink(1 + GameRandom.NextValue / 2);
        preview.Hide();
    }

    /// <summary>Briefly shows all connections of the constellation as lines.</summary>
    public void Preview()
    {
        if (!hidden) preview.Show();
    }
}
