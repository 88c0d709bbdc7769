namespace Mobbi;

/// <summary>
/// Tile of a parallax layer. Each time the tile wraps around to the other end of its layer, it shows another random selection of its
/// objects.
/// </summary>
public class ParallaxingElement : Component
{
    const float DefaultChanceToShow = .65f;

    /// <summary>
    /// Objects on the tile that are shown at random. An object with <see cref="SceneryVariants"/> also changes its appearance.
    /// </summary>
    public Transform[] randomElements = [];

    /// <summary>Probability that each random object on the tile is shown, from 0 to 1.</summary>
    public float chanceToShow = DefaultChanceToShow;

    /// <summary>Makes a new random selection of the objects that are visible on the tile.</summary>
    public void ShowRandomElements() => ShowRandomElements(randomElements, chanceToShow);

    /// <summary>Shows a random selection of the given scenery objects, and hides the others.</summary>
    public static void ShowRandomElements(Transform[] randomElements, float chanceToShow = DefaultChanceToShow)
    {
        foreach (var element in randomElements)
        {
            bool isChosen = GameRandom.NextValue <= chanceToShow;
            var variants = element.Get<SceneryVariants>();
            if (isChosen) variants?.ShowRandomVariant();
            element.Object.IsActive = isChosen || variants is { overrideEnabled: true };
        }
    }
}
