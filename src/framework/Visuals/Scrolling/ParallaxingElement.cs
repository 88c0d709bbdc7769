namespace Mobbi;

/// <summary>
/// A tile of scrolling scenery. Shows a random selection of its objects each time it moves to the other end of its layer.
/// </summary>
public class ParallaxingElement : Component
{
    /// <summary>Objects that are shown at random. If one has <see cref="SceneryVariants"/>, its appearance changes too.</summary>
    public Transform[] randomElements = [];

    /// <summary>Probability that an object is shown, from 0 to 1.</summary>
    public float chanceToShow = .65f;

    /// <summary>Chooses the visible objects again.</summary>
    public void Redraw() => Redraw(randomElements, chanceToShow);

    /// <summary>Chooses the visible objects at random.</summary>
    public static void Redraw(Transform[] randomElements, float chanceToShow = .65f)
    {
        foreach (var target in randomElements)
        {
            bool isDrawn = GameRandom.NextValue <= chanceToShow;
            var variants = target.Get<SceneryVariants>();
            if (isDrawn) variants?.ShowAnother();
            target.Object.IsActive = isDrawn || variants is { overrideEnabled: true };
        }
    }
}
