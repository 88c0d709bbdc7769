namespace Toybox;

/// <summary>
/// The light of a place. Each sub-scene has one in its middle; a camera on its way from one to the next sees their moods melt.
/// </summary>
public sealed class Stage : Component
{
    static readonly List<Stage> all = [];

    internal override bool Ticks => false;

    public Mood Mood { get; set; } = Moods.Day;

    /// <summary>The space around it whose toys throw shadows. Keep it tight: the shadow map is spread over it.</summary>
    public Bounds Shaded { get; set; } = new(new(-17, -1, -9), new(17, 13, 20));

    /// <summary>The nearest to a place, as one looks along z.</summary>
    public static Stage? Nearest(Vector3 place)
    {
        Stage? nearest = null;
        foreach (var stage in all)
            if (nearest is null || Far(stage) < Far(nearest)) nearest = stage;
        return nearest;

        float Far(Stage stage) => MathF.Abs(stage.Transform.Position.X - place.X);
    }

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
